import type { Dayjs } from 'dayjs/esm';
import type { DashTaskType } from '@/interfaces/dashboard/dash-task';

/** What a store has still to do, as a card of its home shows it. */
export interface HomeTask {
  readonly id: number;
  readonly image: string | null;
  readonly title: string;
  readonly type: DashTaskType;
  /** The store's deadline. */
  readonly dateTime: Dayjs | null;
  readonly statusDescription: string;
  readonly commentsCount: number | null;
  readonly status: 'LATE' | 'OPEN';
  readonly statusIcon: string;
  /** A key. */
  readonly statusLabel: string;
}
