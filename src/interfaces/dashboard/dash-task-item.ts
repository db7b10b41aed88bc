import type { Dayjs } from 'dayjs/esm';
import type { Tone } from '@/theme/tone';
import type { DashTaskStatus, DashTaskType } from './dash-task';

/** A store's task as a card shows it. */
export interface DashTaskItem {
  readonly id: number;
  readonly image: string | null;
  readonly title: string;
  readonly type: DashTaskType;
  /** The store's deadline. */
  readonly dateTime: Dayjs | null;
  readonly statusTone: Tone;
  readonly statusDescription: string;
  readonly commentsCount: number | null;
  /** The list it came from. */
  readonly status: Uppercase<DashTaskStatus>;
}
