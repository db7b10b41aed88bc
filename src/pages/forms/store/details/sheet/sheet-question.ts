import { signal, type WritableSignal } from '@angular/core';
import type { FormAnswer } from '@/interfaces/forms/form-answer-sheet';
import type { FormQuestion, FormQuestionOption } from '@/interfaces/forms/form-content';
import type { QuestionPhotos } from '../evidence/question-photos';
import type { Entry } from './sheet-draft';

/** A question with its answer. Each has signals of its own, so a key or a tick repaints no other. */
export class SheetQuestion {
  readonly answer: WritableSignal<FormAnswer>;
  /** What the server has stored. */
  readonly received = signal<FormAnswer | undefined>(undefined);
  /** For the counters, which follow a text only when its field is left. */
  readonly isAnswered = signal(false);
  /** Of a question that takes photos; set before the sheet is shown. */
  photos?: QuestionPhotos;

  private answerBeforeFocus: string | null = null;

  constructor(
    readonly record: FormQuestion,
    private readonly onEntry: (entry: Entry) => void,
  ) {
    this.answer = signal(emptyAnswer(record));
  }

  /** Takes what the server has stored, under what the user has entered since. */
  receive(received: FormAnswer | undefined, unsaved: Entry | undefined): void {
    this.received.set(received);
    this.answer.set({ ...(received ?? emptyAnswer(this.record)), ...unsaved });
    // What the server has stored counts, whatever it holds.
    this.isAnswered.set(unsaved ? this.hasContent() : received !== undefined);
    this.answerBeforeFocus = this.answer().answer_text;
  }

  /** Only such an answer is sent. */
  hasContent(): boolean {
    const { answer_text, form_question_option_id } = this.answer();
    return !isBlank(answer_text) || form_question_option_id != null;
  }

  selectOption({ id }: FormQuestionOption): void {
    this.enter({ form_question_option_id: id });
    this.isAnswered.set(true);
  }

  type(text: string): void {
    this.enter({ answer_text: text });
  }

  onBlurTextField(): void {
    const text = this.answer().answer_text;
    if (isBlank(text) !== isBlank(this.answerBeforeFocus)) this.isAnswered.set(this.hasContent());
    this.answerBeforeFocus = text;
  }

  private enter(change: Partial<Entry>): void {
    this.answer.update((answer) => ({ ...answer, ...change }));
    const { form_question_option_id, answer_text } = this.answer();
    this.onEntry({ form_question_option_id, answer_text });
  }
}

function emptyAnswer({ id }: FormQuestion): FormAnswer {
  return {
    form_question_id: id,
    option_group_id: null,
    form_question_option_id: null,
    answer_text: null,
    observation: null,
  };
}

function isBlank(text: string | null): boolean {
  return !text?.trim();
}
