/** One notification of the server for the signed-in user. */
export interface UserNotification {
  readonly id: number;
  /** Ends in "Notification" and decides what a tap opens. */
  readonly type: string;
  readonly read: boolean;
  /** As it is shown. */
  readonly date: string;
  readonly content: NotificationContent;
}

/** Each type brings the members that it needs. */
export interface NotificationContent {
  readonly title: string;
  /** Markup. */
  readonly body: string;
  readonly manual_name?: string;
  readonly announcement_name?: string;
  readonly manual_id?: number;
  readonly store_id?: number;
  readonly resource_id?: number;
  readonly evidence_id?: number;
  readonly storeSpace_id?: number;
  readonly announcement_id?: number;
  readonly checklist_id?: number;
  readonly checklist_store_id?: number;
  readonly item_id?: number;
  readonly user_id?: number;
  readonly status?: string;
  readonly url?: string;
  readonly history_download_id?: number;
  readonly notification_type?: string;
}

/** One page of the notifications, with the counts over all pages. */
export interface NotificationList {
  readonly data: readonly UserNotification[];
  readonly total: number;
  readonly totalRead: number;
  /** There is an "EvidenceInTopNotification". */
  readonly top10: boolean;
  /** There is a "ManualEndNotification". */
  readonly endManual: boolean;
}
