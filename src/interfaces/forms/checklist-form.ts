import type { FormStatus } from '../../Enums/forms.enum';

/** A questionnaire that stores answer; the screens call it a checklist. Each answer brings the members of its list. */
export interface ChecklistForm {
  readonly id: number;
  readonly name: string;
  readonly status: FormStatus;
  /** The server's verdict that the daily window for answers is open. */
  readonly canAnswer?: boolean;
  /** The window, as "HH:mm". */
  readonly startHour?: string;
  readonly endHour?: string;
  /** Percent of its stores. */
  readonly answeredRatio?: number;
}

/** The active forms, with figures over all of them. */
export interface FormsSummary {
  readonly data: readonly ChecklistForm[];
  readonly total: { readonly total: number; readonly answeredRatio: number };
}

/** The forms that a store is to answer. */
export interface StoreFormsSummary {
  readonly data: readonly ChecklistForm[];
  readonly total: number;
}
