/** Where an announcement stands. The screens meet drafts, published and finished ones only. */
export const AnnouncementsStatusEnum = {
  ACTIVE: 'AT',
  DRAFT: 'RS',
  PUBLISHED: 'PB',
  RECEIVED: 'RC',
  ANALYSE: 'AN',
  RESEND: 'RN',
  CANCELED: 'CN',
  /** Its period is over. */
  FINISHED: 'FZ',
  OVERDUE: 'AS',
  UNRECEIVED: 'NR',
  DEFECTIVE: 'DF',
  ABSENT: 'AU',
  PROGRESS: 'EA',
  /** No filter. */
  ALL: 'ALL',
} as const;

export type AnnouncementsStatusEnum = (typeof AnnouncementsStatusEnum)[keyof typeof AnnouncementsStatusEnum];
