import type { FormStatus } from '../../Enums/forms.enum';
import type { FormSection } from './form-content';

/** A questionnaire that stores answer; the screens call it a checklist. Each answer brings the members of its list. */
export interface ChecklistForm {
  readonly id: number;
  readonly name: string;
  readonly status: FormStatus;
  /** Markup. */
  readonly description?: string | null;
  /** The address of its cover. */
  readonly photo?: string | null;
  /** The name of its sender. */
  readonly user?: string;
  readonly userAvatar?: string | null;
  /** "YYYY-MM-DD", at times followed by a time. */
  readonly startDate?: string;
  /** The server's verdict that the daily window for answers is open. */
  readonly canAnswer?: boolean;
  /** The window, as "HH:mm". */
  readonly startHour?: string;
  readonly endHour?: string;
  /** Percent of its stores. */
  readonly answeredRatio?: number;
}

/** One form with all that head office has written into it. */
export interface FormDetail extends ChecklistForm {
  /** After how many days it is answered anew. */
  readonly daysRepetition: number | string;
  /** With 0 the stores do not see it, and head office answers for them. */
  readonly view_store: 0 | 1 | '0' | '1';
  readonly stores: readonly (FormStoreStatus & { readonly groupIds: readonly number[] })[];
  readonly sections: readonly FormSection[];
}

/** What the first step of the wizard sends. */
export interface FormBasicData {
  readonly name: string;
  readonly description: string | null;
  /** "YYYY-MM-DD" */
  readonly startDate: string;
  readonly startHour: string;
  readonly endHour: string;
  readonly daysRepetition: number | string;
  /** A new cover as a data URL; without it the stored one stays. */
  readonly photo?: string;
}

/** One store of a form, as head office sees it. */
export interface FormStoreStatus {
  readonly storeId: number;
  readonly storeName: string;
  /** A caption above the store's name. */
  readonly name: string;
  readonly answered: boolean;
}

/** How far the stores of one group, or those that one user looks after, have answered. */
export interface FormGroupProgress {
  readonly id: number;
  readonly name: string;
  /** Of a user. */
  readonly avatar?: string | null;
  readonly stores: number;
  readonly answered: number;
  readonly answeredPercent: number;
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
