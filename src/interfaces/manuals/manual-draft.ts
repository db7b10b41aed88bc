import type { Manual } from './manual';

/** What the wizard saves. Its dates are local: "YYYY-MM-DD HH:mm:00". */
export interface ManualDraft {
  /** Without one the manual is created. */
  readonly id: number | null;
  readonly manualName: string;
  readonly dtStart: string;
  readonly dtEnd: string;
  readonly dtStoreEnd: string;
  /** A new cover as a data URL; without one the present cover stays. */
  readonly resource: string | null;
  readonly orientation: string;
  readonly send_limit: Manual['send_limit'];
  readonly block_dt_end: 0 | 1;
  readonly not_apply: boolean;
  /** Absent from a new manual whose switch was never touched. */
  readonly disabled_access_gallery?: boolean;
  readonly recurrenceId: number | null;
  /** The author edits the repetition of a recurring manual. */
  readonly editRecurrence: boolean;
  /** The recipients; absent where they cannot change any more. */
  readonly groups?: readonly { readonly id: number }[];
  readonly stores?: readonly { readonly id: number }[];
}
