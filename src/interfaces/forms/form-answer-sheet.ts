import type { FormQuestionEvidence, FormSection } from './form-content';

/** A form's questions with what one store has answered in one round. */
export interface FormAnswerSheet {
  /** Those of the form. */
  readonly id: number;
  readonly name: string;
  /** The store's name. */
  readonly store: string;
  readonly startedAnswerAt?: string | { readonly date: string } | null;
  /** Only null means that the sheet is still open; without the member it counts as sent. */
  readonly answeredAt?: string | null;
  /** The name of who answers. */
  readonly user: string;
  readonly sections: readonly FormSection[];
  readonly answers: readonly FormAnswer[];
}

/** The server may add members of its own, and gets them back. */
export interface FormAnswer {
  readonly form_question_id: number;
  readonly option_group_id: number | null;
  readonly form_question_option_id: number | null;
  readonly answer_text: string | null;
  readonly observation: string | null;
}

/** One sheet in the history of a store's answers. */
export interface FormHistoryEntry {
  readonly id: number;
  readonly store: string;
  /** When it was begun, written for display. */
  readonly createdFormat: string;
  readonly answeredAt: string | null;
}

/** A photo on its way to the server, which wants the empty members too. */
export interface FormEvidenceImage {
  readonly id: '';
  readonly orientation: '';
  /** A JPEG data URL. */
  readonly resource: string;
  readonly resourceExtension: '';
  readonly resourceName: '';
  readonly resourceSize: '';
  /** Its place among the photos chosen together, or that of the photo that it replaces. */
  readonly index: number;
}

/** What the server answers to an upload. */
export interface StoredEvidence extends Omit<FormQuestionEvidence, 'url'> {
  /** The photo's address. */
  readonly resource: string;
}

/** The file with the answers of one sheet. */
export interface AnswersReport {
  /** A complete address. */
  readonly path: string;
  readonly fileName: string;
}
