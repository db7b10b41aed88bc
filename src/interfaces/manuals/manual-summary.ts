/** A manual as the dashboards' lists carry it. */
export interface ManualSummary {
  readonly id: number;
  /** The cover's address. */
  readonly photo: string | null;
  readonly name: string;
  readonly start: string;
  readonly end: string;
  /** The stores' deadline. */
  readonly endstore: string;
  /** The colour is "green" or "red", the title translated already. */
  readonly status?: { readonly badgeColor: string | null; readonly badgeTitle: string | null } | null;
}
