import { FormsEnum } from '../../../src/Enums/forms.enum.ts';
import type { Topic } from './catalogue.ts';

/** The kinds of question that can be written, with their names. */
export const QUESTION_KINDS = {
  [FormsEnum.MULTIPLE_SELECTION]: 'Múltipla escolha',
  [FormsEnum.SMALL_TEXT]: 'Texto pequeno',
  [FormsEnum.BIG_TEXT]: 'Parágrafo',
} as const;

export interface Section {
  readonly id: number;
  readonly categories: Category[];
}

/** A topic as one form asks about it: in questions, or in subcategories that hold the questions. */
export interface Category {
  readonly id: number;
  readonly topic: Topic;
  readonly order: number;
  note: string | null;
  readonly questions: Question[];
  readonly subcategories: Category[];
}

export interface Question {
  readonly id: number;
  readonly kind: keyof typeof QUESTION_KINDS;
  text: string;
  note: string | null;
  /** The points of a text; a choice has them on its options. */
  weight: number | null;
  isRequired: boolean;
  takesPhotos: boolean;
  readonly options: Option[];
}

export interface Option {
  readonly id: number;
  text: string;
  weight: number;
  order: number;
  hasObservation: boolean;
}

export function newCategory(id: number, topic: Topic, order: number): Category {
  return { id, topic, order, note: null, questions: [], subcategories: [] };
}

/** Each followed by its subcategories. */
export function categoriesIn(sections: readonly Section[]): Category[] {
  return sections.flatMap(({ categories }) => categories.flatMap((one) => [one, ...one.subcategories]));
}

/** In the order in which they are asked. */
export function questionsIn(sections: readonly Section[]): Question[] {
  return categoriesIn(sections).flatMap(({ questions }) => questions);
}

export function isChoice({ kind }: Question): boolean {
  return kind === FormsEnum.MULTIPLE_SELECTION;
}
