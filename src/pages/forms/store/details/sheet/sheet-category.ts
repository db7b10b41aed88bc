import { computed, signal } from '@angular/core';
import type { FormCategory, FormQuestion } from '@/interfaces/forms/form-content';
import type { SheetQuestion } from './sheet-question';

/** A category or a subcategory of a sheet. */
export class SheetCategory {
  readonly questions: readonly SheetQuestion[];
  readonly subcategories: readonly SheetCategory[];
  /** Its own, then those of its subcategories. */
  readonly allQuestions: readonly SheetQuestion[];
  /** As the server counts them, with those of its subcategories. */
  readonly requiredQuestions: number;
  /** A subcategory is collapsed. */
  readonly hidden = signal(false);

  readonly pendingRequiredQuestions = computed(
    () => this.allQuestions.filter((one) => one.record.required && !one.isAnswered()).length,
  );

  constructor(
    readonly record: FormCategory,
    toAnswer: (question: FormQuestion) => SheetQuestion,
  ) {
    this.questions = record.questions.map(toAnswer);
    this.subcategories = (record.subcategories ?? []).map((one) => new SheetCategory(one, toAnswer));
    this.allQuestions = [...this.questions, ...this.subcategories.flatMap((one) => one.questions)];
    this.requiredQuestions = this.subcategories.reduce(
      (sum, one) => sum + one.record.requiredQuestions,
      record.requiredQuestions,
    );
  }
}
