import type { DashReasonDetail } from './dash-reason';

/** A reason with the tasks that carry it, as the store report shows it. */
export interface DashReasonItem {
  readonly id: number;
  readonly title: string;
  /** How many of the `total` tasks carry it. */
  readonly fraction: number;
  readonly total: number;
  readonly percentage: number;
  readonly photos: readonly { readonly path: string | null }[];
  readonly details: readonly DashReasonDetail[];
}
