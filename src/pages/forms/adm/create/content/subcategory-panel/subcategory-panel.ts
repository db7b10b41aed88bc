/*
 * Shows a subcategory entry and offers a sheet from which a question is added to it or the
 * subcategory is removed. Both choices are passed to the wizard's shared parts, questions and
 * outline, so the panel changes nothing but the fold state of its entry.
 */
import { Component, inject, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { FoldButtonComponent } from '@/components/fold-button/fold-button.component';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { FormWizard } from '../../form-wizard';
import type { CategoryEntry } from '../outline-entries';
import { QuestionPanel } from '../question-panel/question-panel';

/** A subcategory with its note and its questions. */
@Component({
  selector: 'wizard-subcategory-panel',
  imports: [FoldButtonComponent, IonIcon, QuestionPanel],
  templateUrl: './subcategory-panel.html',
  styleUrl: './subcategory-panel.scss',
  host: { class: 'pm-stack tight', role: 'group', '[attr.aria-label]': 'subcategory().category.name' },
})
export class SubcategoryPanel {
  readonly subcategory = input.required<CategoryEntry>();

  private readonly sheets = inject(OptionSheetService);
  private readonly wizard = inject(FormWizard);
  protected readonly isLocked = this.wizard.form.isActive;

  protected toggleSubcategory(): void {
    this.subcategory().hidden.update((hidden) => !hidden);
  }

  protected selectOptionSubCategory(): void {
    // Read once, so that the title and both handlers keep to the same entry even if the input
    // changes while the sheet is open.
    const subcategory = this.subcategory();
    // Nothing waits for the sheet: the work is done in the handler of the chosen line.
    void this.sheets.choose(
      [
        {
          text: 'Adicionar pergunta',
          icon: 'information-circle-outline',
          handler: () => this.wizard.questions.addCategoryQuestion(subcategory),
        },
        {
          text: 'Remover subcategoria',
          icon: 'trash-outline',
          destructive: true,
          handler: () => this.wizard.outline.confirmDeleteSubCategory(subcategory),
        },
      ],
      { title: { plain: subcategory.category.name }, cancel: 'Cancelar' },
    );
  }
}
