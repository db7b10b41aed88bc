/** Where a shipment stands, one store's part of it, or one item of that part. */
export const ChecklistStatusEnum = {
  ACTIVE: 'AT',
  DRAFT: 'RS',
  TRANSPORT: 'ET',
  /** Waits for the store's check. */
  PENDING: 'PD',
  PROBLEM: 'PB',
  RECEIVED: 'RC',
  /** A problem that the carrier has seen. */
  ANALYSE: 'AN',
  RESEND: 'RN',
  CANCELED: 'CN',
  FINISHED: 'FZ',
  OVERDUE: 'AS',
  UNRECEIVED: 'NR',
  DEFECTIVE: 'DF',
  /** Fewer units have come than were sent. */
  ABSENT: 'AU',
  PROGRESS: 'EA',
  /** No filter; never sent. */
  ALL: 'ALL',
} as const;

export type ChecklistStatusEnum = (typeof ChecklistStatusEnum)[keyof typeof ChecklistStatusEnum];
