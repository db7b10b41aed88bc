/** The manuals of a month of which at least one store has been approved. */
export interface ApprovedManuals {
  /** Its first day, "2026-03-01". */
  readonly month: string;
  readonly manuals: readonly ReportManual[];
}

export interface ReportManual {
  readonly id: number;
  readonly manualName: string;
}

export interface ListedStore {
  readonly id: number;
  readonly nm_store: string;
}

export interface ListedGroup {
  readonly id: number;
  readonly nm_group: string;
}

export interface ListedUser {
  readonly id: number;
  readonly full_name: string;
}
