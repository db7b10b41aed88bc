import type { FilterId } from '../filter-id';

/** What the user wants of a photo report. */
export interface PhotoReportRequest {
  readonly format: 'pdf';
  readonly manuals: readonly FilterId[];
  /** The ids of the report's type and profile. */
  readonly type: FilterId;
  readonly profile: FilterId;
  readonly stores: readonly FilterId[];
  /** The people, or the groups, by which the stores were chosen. */
  readonly responsibles: readonly FilterId[];
  readonly groups: readonly FilterId[];
  readonly spaces: readonly FilterId[];
  /** The chosen options by their ids. */
  readonly customize: Readonly<Record<string, true>>;
}

/** A photo report to which an e-mailed link leads. */
export interface PhotoReportEvent {
  /** Of the file, below the server's root address; empty once it has expired. */
  readonly path: string | null;
  /** `data` is the `PhotoReportRequest` as JSON. */
  readonly event: { readonly data: string };
}
