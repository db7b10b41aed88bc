import type { PagingMeta } from '../paging-meta';

export type ReportType = 'report_result' | 'report_photos' | 'download_photos' | 'report_announcement';

export type ReportStatus =
  | 'processing'
  /** It could not be generated. */
  | 'error'
  /** Ready, as the next two are. */
  | 'success'
  | 'completed'
  /** It will soon be removed. */
  | 'pre-expired'
  | 'expired';

/** A file that the server generates for a user in the background, as the download history lists it. */
export interface ReportData {
  readonly id: string;
  readonly type: ReportType;
  readonly status: ReportStatus;
  /** The kind of file in lower case: "pdf". */
  readonly tp_media: string | null;
  /** The file's full address; empty while there is none. */
  readonly path: string;
  /** As it is shown: "1.35 MB". */
  readonly size: string | null;
  /** What it covers, as far as that is counted. */
  readonly manuals_qtd: number | null;
  readonly announcements_qtd: number | null;
  readonly evidences_qtd: number | null;
  readonly stars_qtd: number | null;
  readonly stores_qtd: number | null;
  readonly created_at: { readonly date: string; readonly timezone_type: number; readonly timezone: string };
  /** When the file was removed. */
  readonly deleted_at: string | null;
  /** Who asked for it. */
  readonly user_id: number;
  readonly full_name: string;
  readonly role: string;
  readonly thumb: string | null;
}

/** One page of a user's download history. */
export interface ReportDataPage {
  readonly data: readonly ReportData[];
  readonly meta: PagingMeta;
}

/** What is asked of the history. Without a status, a type or a text all files are listed. */
export interface HistoryFilters {
  readonly status?: readonly string[];
  readonly type?: readonly string[];
  /** A part of the user's name. */
  readonly search?: string;
  /** As `readSort` reads it. */
  readonly sort: string;
}

/** A status or a report type by which the history can be filtered. */
export interface HistoryFilterOption {
  /** What the server takes: the status or the type. */
  readonly id: string;
  readonly selected: boolean;
  readonly status?: ReportStatus;
  readonly type?: ReportType;
}

export interface HistoryFilterData {
  /** Translated. */
  readonly placeholder: string;
  readonly options: readonly HistoryFilterOption[];
}
