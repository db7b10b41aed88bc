import type { FormAnswer } from '../../../src/interfaces/forms/form-answer-sheet.ts';
import type { StoredUser } from '../account/users.ts';
import { isChoice, type Option, type Question } from './content.ts';

export interface SheetPhoto {
  readonly id: number;
  readonly questionId: number;
  readonly url: string;
}

export interface SheetWork {
  /** By the question's id; none of them is blank. */
  answers: ReadonlyMap<number, FormAnswer>;
  /** The oldest first. */
  readonly photos: SheetPhoto[];
}

/** What one store answers in one round. */
export class Sheet {
  readonly id: number;
  readonly startedAt: string;
  /** Who has last written into it. */
  user: StoredUser;
  /** Null until it is sent. */
  answeredAt: string | null = null;

  private readonly firstWork: () => SheetWork;
  private held?: SheetWork;

  /** `firstWork` fills a sample when somebody first looks into it: there are thousands of them. */
  constructor(
    id: number,
    startedAt: string,
    user: StoredUser,
    firstWork = (): SheetWork => ({ answers: new Map(), photos: [] }),
  ) {
    this.id = id;
    this.startedAt = startedAt;
    this.user = user;
    this.firstWork = firstWork;
  }

  get work(): SheetWork {
    return (this.held ??= this.firstWork());
  }

  photosOf({ id }: Question): SheetPhoto[] {
    return this.work.photos.filter(({ questionId }) => questionId === id);
  }

  /** The answer as it is read: the text, or the chosen option's. */
  textOf(question: Question): string | null {
    return this.optionOf(question)?.text ?? this.work.answers.get(question.id)?.answer_text ?? null;
  }

  /** The weights of the chosen options and of the text questions that are answered. */
  pointsIn(questions: readonly Question[]): number {
    return questions
      .filter(({ id }) => this.work.answers.has(id))
      .reduce((sum, one) => sum + ((isChoice(one) ? this.optionOf(one)?.weight : one.weight) ?? 0), 0);
  }

  private optionOf({ id, options }: Question): Option | undefined {
    const chosen = this.work.answers.get(id)?.form_question_option_id;
    return options.find((option) => option.id === chosen);
  }
}
