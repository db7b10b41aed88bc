/** A manual as the dashboards offer it. */
export interface DashManualEntry {
  readonly id: number;
  readonly name: string;
  readonly photo: string | null;
  readonly start: string;
  readonly end: string;
  /** The stores' deadline. */
  readonly endstore: string;
  readonly status: { readonly badgeColor: string; readonly badgeTitle: string } | null;
}

export interface DashManualMonth {
  /** A day of the month. */
  readonly month: string;
  readonly manuals: readonly DashManualEntry[];
}
