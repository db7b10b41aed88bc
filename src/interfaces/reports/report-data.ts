/** A file that the server generates for a user in the background, as the download history lists it. */
export interface ReportData {
  readonly id: string;
  readonly type: 'report_result' | 'report_photos' | 'download_photos' | 'report_announcement';
  /** A file with the third, fourth or fifth is ready; the fifth will soon be removed. */
  readonly status: 'processing' | 'error' | 'success' | 'completed' | 'pre-expired' | 'expired';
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
