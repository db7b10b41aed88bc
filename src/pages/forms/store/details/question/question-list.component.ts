/*
 * Shows a category's questions and folds its subcategories; the folded state is kept in the
 * sheet's own `hidden` signal, not in this component.
 */
import { Component, input } from '@angular/core';
import { FoldButtonComponent } from '@/components/fold-button/fold-button.component';
import type { SheetCategory } from '../sheet/sheet-category';
import { QuestionCardComponent } from './question-card.component';

/** The questions of one category, and below them those of each subcategory. */
@Component({
  selector: 'pm-question-list',
  imports: [FoldButtonComponent, QuestionCardComponent],
  templateUrl: './question-list.component.html',
  styleUrl: './question-list.component.scss',
})
export class QuestionListComponent {
  readonly category = input.required<SheetCategory>();
  readonly editable = input.required<boolean>();

  protected toggleSubcategory({ hidden, questions }: SheetCategory): void {
    // A text counts once its field is left, so it is taken over before the fold can remove the
    // field.
    for (const question of questions) question.onBlurTextField();
    hidden.update((isHidden) => !isHidden);
  }
}
