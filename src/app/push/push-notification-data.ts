/** What the server adds to a push notification: its kind, and what it is about. */
export interface PushNotificationData {
  readonly type?: string;
  /** Names the server's own notification, which is marked read when its page opens. */
  readonly hash?: string;
  readonly announcementId?: number;
  readonly manualId?: number;
  readonly storeId?: number;
  readonly resourceId?: number;
  readonly evidenceId?: number;
  readonly storeSpace_id?: number;
  readonly checklistStoreId?: number;
  readonly checklistId?: number;
  readonly itemId?: number;
}
