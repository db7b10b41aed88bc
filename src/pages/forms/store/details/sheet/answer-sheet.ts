import { computed, signal, type WritableSignal } from '@angular/core';
import type { FormAnswer, FormAnswerSheet } from '@/interfaces/forms/form-answer-sheet';
import type { FormQuestion } from '@/interfaces/forms/form-content';
import { SheetCategory } from './sheet-category';
import type { Entries, Entry } from './sheet-draft';
import { SheetQuestion } from './sheet-question';

export interface SheetSection {
  readonly number: number;
  readonly categories: readonly SheetCategory[];
  /** The one on which the page reopens. */
  readonly active: WritableSignal<SheetCategory | undefined>;
}

/** Without these a sheet is only read. */
export interface Editing {
  readonly unsaved: Entries;
  readonly onEntry: (questionId: number, entry: Entry) => void;
}

/** One store's sheet as it is shown and filled in: where the user is in it, the answers and their counts. */
export class AnswerSheet {
  readonly formAnswered: boolean;
  readonly editable: boolean;
  readonly sections: readonly SheetSection[];
  /** In the order in which they are shown. */
  readonly questions: readonly SheetQuestion[];
  /** The server's count, which need not agree with the questions. */
  readonly totalRequiredQuestions: number;
  readonly selectedSection: WritableSignal<SheetSection>;

  readonly selectedCategory = computed(() => this.selectedSection().active());
  private readonly answered = computed(() => this.questions.filter((question) => question.isAnswered()));
  readonly answeredQuestions = computed(() => this.answered().length);
  /** Also when the last answer that is stored has been taken back. */
  readonly canSave = computed(
    () => this.answeredQuestions() > 0 || this.questions.some((question) => question.received()),
  );
  readonly answeredRequiredQuestions = computed(
    () => this.answered().filter(({ record }) => record.required).length,
  );
  readonly pendingRequiredQuestions = computed(
    () => this.totalRequiredQuestions - this.answeredRequiredQuestions(),
  );
  /** Percent of the required questions. */
  readonly ratioAnswered = computed(
    () =>
      this.totalRequiredQuestions && (this.answeredRequiredQuestions() / this.totalRequiredQuestions) * 100,
  );
  readonly ratioAnsweredDisplay = computed(() => this.ratioAnswered().toFixed(2).replace('.', ','));

  constructor(
    readonly record: FormAnswerSheet,
    editing?: Editing,
  ) {
    if (!record.sections.length) throw new Error('The sheet has no pages');
    this.formAnswered = record.answeredAt !== null;
    this.editable = editing !== undefined && !this.formAnswered;

    const toAnswer = (question: FormQuestion) =>
      new SheetQuestion(question, (entry) => editing?.onEntry(question.id, entry));
    this.sections = record.sections.map((section) => {
      const categories = section.categories.map((category) => new SheetCategory(category, toAnswer));
      return { number: section.number, categories, active: signal(categories.at(0)) };
    });

    const categories = this.sections.flatMap((section) => section.categories);
    this.questions = categories.flatMap(({ allQuestions }) => allQuestions);
    this.totalRequiredQuestions = categories.reduce(
      (sum, { requiredQuestions }) => sum + requiredQuestions,
      0,
    );
    this.selectedSection = signal(this.sections[0]);
    this.receive(record.answers, editing?.unsaved);
  }

  /** The store goes on with this sheet, and has neither sent it nor begun another round. */
  continuesIn(record: FormAnswerSheet): boolean {
    return this.editable && record.answeredAt === null && startOf(record) === startOf(this.record);
  }

  /** Shows what the server has stored, and over it what was entered here and is not saved yet. */
  receive(answers: readonly FormAnswer[], unsaved?: Entries): void {
    for (const question of this.questions) {
      const { id } = question.record;
      const received = answers.find((answer) => answer.form_question_id === id);
      question.receive(received, unsaved?.get(id));
    }
  }

  goToSection(section: SheetSection): void {
    this.leaveTextField();
    this.selectedSection.set(section);
  }

  goToCategory(id: number): void {
    this.leaveTextField();
    const { categories, active } = this.selectedSection();
    active.set(categories.find(({ record }) => record.id === id));
  }

  /** Counts the text that is being written: neither a phone's back button nor a tap on an iPhone takes the focus. */
  leaveTextField(): void {
    for (const question of this.questions) question.onBlurTextField();
  }

  answersToSend(): FormAnswer[] {
    return this.questions.filter((question) => question.hasContent()).map((question) => question.answer());
  }
}

/** When the store began, however the server has written it. */
export function startOf({ startedAnswerAt }: FormAnswerSheet): string | undefined {
  return typeof startedAnswerAt === 'string' ? startedAnswerAt : startedAnswerAt?.date;
}
