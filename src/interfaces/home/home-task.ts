import type { DashTaskItem } from '@/interfaces/dashboard/dash-task-item';

/** What a store has still to do, as a card of its home shows it. */
export interface HomeTask extends DashTaskItem {
  readonly status: 'LATE' | 'OPEN';
  readonly statusIcon: string;
  /** A key. */
  readonly statusLabel: string;
}
