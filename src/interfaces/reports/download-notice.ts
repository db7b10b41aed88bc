import type { NotificationContent } from '../notifications/user-notification';

/** A file that the server has generated for the user. */
export interface GeneratedFile {
  /** Of its entry in the download history. */
  readonly id?: number | string;
  /** With the id, it names the saved file. */
  readonly type?: string;
  readonly path?: string;
}

/** What a phone's user is told of one: that it is ready ("download"), or about to expire ("history"). */
export interface DownloadNotice extends GeneratedFile {
  readonly type: 'download' | 'history';
  readonly otherData: NotificationContent;
}
