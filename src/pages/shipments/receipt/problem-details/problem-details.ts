/*
 * Offers the form for the details of a "no" and decides which problems can be pressed and how a
 * typed count is read. What is shown comes from `answer`, while the right to edit and the quantity
 * come from `item`. The rules on which problems go together are in `receipt-answer`.
 */
import { Component, computed, input } from '@angular/core';
import { OnlyNumbersDirective } from '@/directives/only-numbers.directive';
import { AnswerPhotos } from '../answer-photos/answer-photos';
import { canHave, type Problem, type ReceiptAnswer } from '../receipt-answer';
import type { ReceiptItem } from '../receipt-item';

const PROBLEMS: readonly { readonly flag: Problem; readonly name: string }[] = [
  { flag: 'unreceived', name: 'Não recebi' },
  { flag: 'absent', name: 'Quantidade divergente' },
  { flag: 'defective', name: 'Avariado' },
];

/** What was wrong with an item line: which problems, how many units, a comment and photos. */
@Component({
  selector: 'problem-details',
  imports: [AnswerPhotos, OnlyNumbersDirective],
  templateUrl: './problem-details.html',
  styleUrl: './problem-details.scss',
  host: { class: 'pm-stack' },
})
export class ProblemDetails {
  readonly item = input.required<ReceiptItem>();
  readonly answer = input.required<ReceiptAnswer>();

  protected readonly problems = PROBLEMS;
  protected readonly hasProblem = computed(() => PROBLEMS.some(({ flag }) => this.answer()[flag]));

  /**
   * For a quantity of 1 "absent" is barred even while the line can be edited.
   */
  protected canToggle(problem: Problem): boolean {
    return this.item().canEdit() && canHave(problem, this.item().quantity());
  }

  /** A phone's keyboard can bring other signs past `onlyNumbers`. */
  protected countIn({ value }: HTMLInputElement): number | null {
    // "12a" gives 12 and "-3" gives 3. A field without digits gives null, not 0, so that it is
    // reported as missing instead of counting as zero units.
    const digits = value.replace(/\D/g, '');
    return digits ? Number(digits) : null;
  }
}
