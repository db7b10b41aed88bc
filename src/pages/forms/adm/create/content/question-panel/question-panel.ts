/*
 * Shows one question entry and lets it be edited until the form is active or the question is
 * saved. Text and fold state live in the entry, not in the panel. After rendering, the panel
 * scrolls itself into view if the wizard's questions mark its entry as unseen.
 */
import { afterRenderEffect, Component, computed, ElementRef, inject, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { FoldButtonComponent } from '@/components/fold-button/fold-button.component';
import { FormsEnum } from '@/Enums/forms.enum';
import { FormWizard } from '../../form-wizard';
import type { CategoryEntry } from '../outline-entries';
import type { QuestionEntry } from '../question-entry';
import { WeightField } from './weight-field';

/** One question: written here until it is saved, and only shown afterwards. */
@Component({
  selector: 'wizard-question-panel',
  imports: [FoldButtonComponent, IonIcon, TranslatePipe, WeightField],
  templateUrl: './question-panel.html',
  styleUrl: './question-panel.scss',
  host: { class: 'pm-card flush', role: 'group', '[attr.aria-label]': 'heading()' },
})
export class QuestionPanel {
  readonly question = input.required<QuestionEntry>();
  /** In its list, from 1. */
  readonly place = input.required<number>();
  readonly owner = input.required<CategoryEntry>();

  protected readonly questions = inject(FormWizard).questions;
  protected readonly isLocked = inject(FormWizard).form.isActive;

  protected readonly FormsEnum = FormsEnum;
  protected readonly isFixed = computed(() => this.isLocked() || this.question().saved());
  /**
   * At place 2 this gives "2 - Limpo?", or "Pergunta2" while the text is empty.
   */
  protected readonly heading = computed(() => {
    const text = this.question().question();
    return text ? `${this.place()} - ${text}` : `Pergunta${this.place()}`;
  });

  constructor() {
    const panel = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // Waits for the render, since the panel has to be in the page before it can be scrolled to.
    afterRenderEffect(() => {
      if (this.questions.unseen() !== this.question()) return;
      panel.scrollIntoView({ block: 'nearest' });
      // Clearing the mark keeps later renders from scrolling here again.
      this.questions.unseen.set(undefined);
    });
  }

  protected toggleQuestion(): void {
    this.question().hidden.update((hidden) => !hidden);
  }
}
