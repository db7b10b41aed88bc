import type { QuestionTypeCode } from '../../Enums/forms.enum';

/** One page of a form. */
export interface FormSection {
  readonly id: number;
  /** From 1. */
  readonly number: number;
  readonly categories: readonly FormCategory[];
}

/** A category or subcategory of the company's catalogue, from which all its forms choose. */
export interface CatalogueCategory {
  readonly id: number;
  readonly name: string;
}

/** Asks for a category of the catalogue, by its `id`, to be placed in a form. */
export interface CategoryPlacement {
  readonly id: number;
  readonly order: number;
}

/** A category on a page, or a subcategory in one. */
export interface FormCategory {
  /** Of this entry, not of the catalogue's. */
  readonly id: number;
  readonly category: CatalogueCategory;
  readonly order: number;
  /** The note of a subcategory. */
  readonly description?: string | null;
  /** How many of its own questions are required. */
  readonly requiredQuestions: number;
  readonly questions: readonly FormQuestion[];
  /** A subcategory has none. */
  readonly subcategories?: readonly FormCategory[];
}

export interface FormQuestion {
  readonly id: number;
  readonly question: string;
  readonly description?: string | null;
  /** Of a question that is answered with a text; a choice has its weights on the options. */
  readonly weight: number | null;
  readonly required: boolean;
  /** Its answer takes photos. */
  readonly send_evidences: boolean;
  readonly type: { readonly code: QuestionTypeCode; readonly name: string };
  readonly options: readonly FormQuestionOption[];
  /** An answer sheet may bring them along. */
  readonly evidences?: readonly FormQuestionEvidence[] | null;
}

export interface FormQuestionOption {
  readonly id: number;
  readonly description: string;
  readonly weight: number | null;
  readonly hasObservation: boolean;
  readonly order: number;
}

/** An option as the editor sends it: with its colour mark, and with an `id` once it has been stored. */
export interface OptionDraft extends Omit<FormQuestionOption, 'id'> {
  readonly id?: number;
  readonly class?: string;
}

/** What an author says of a question before it is created. */
export interface NewQuestion {
  readonly question: string;
  readonly code: QuestionTypeCode;
}

/** A stored photo that belongs to the answer to a question. */
export interface FormQuestionEvidence {
  readonly id: number;
  readonly media?: { readonly image?: string | null } | null;
  /** Shown when `media` has no image. */
  readonly url: string;
}
