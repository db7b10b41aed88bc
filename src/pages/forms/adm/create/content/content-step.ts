/*
 * Shows the wizard's outline and lets the author add to a category through a sheet of options. The
 * outline and the questions belong to the wizard, so this step just passes the chosen category on
 * to them.
 */
import { Component, inject } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { FormWizard } from '../form-wizard';
import type { CategoryEntry } from './outline-entries';
import { PageRow } from './page-row/page-row';
import { QuestionPanel } from './question-panel/question-panel';
import { SubcategoryPanel } from './subcategory-panel/subcategory-panel';

/** The third step: what the form asks, one category of one page at a time. */
@Component({
  selector: 'wizard-content-step',
  imports: [IonIcon, PageRow, QuestionPanel, SubcategoryPanel],
  templateUrl: './content-step.html',
  styleUrl: './content-step.scss',
  host: { class: 'pm-stack' },
})
export class ContentStep {
  private readonly sheets = inject(OptionSheetService);
  private readonly questions = inject(FormWizard).questions;
  protected readonly outline = inject(FormWizard).outline;
  protected readonly isLocked = inject(FormWizard).form.isActive;

  /**
   * A category holds either subcategories or questions of its own, so the presence of one kind
   * withdraws the offer of the other. An empty category offers both; one with two questions offers
   * only another question. The conditions are worked out each time the sheet opens.
   */
  protected selectOptionCategory(category: CategoryEntry): void {
    void this.sheets.choose(
      [
        {
          text: 'Adicionar subcategoria',
          icon: 'list-outline',
          when: !category.questions().length,
          // Run on choosing; the outline then reads the catalogue and opens its own dialog.
          handler: () => this.outline.addSubCategories(category),
        },
        {
          text: 'Adicionar pergunta',
          icon: 'information-circle-outline',
          when: !category.subcategories().length,
          handler: () => this.questions.addCategoryQuestion(category),
        },
      ],
      { cancel: 'Cancelar' },
    );
  }
}
