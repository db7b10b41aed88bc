import type { Status } from '@/interfaces/status';

/** A manual of visual merchandising; a store receives it with its own part filled in. */
export interface Manual {
  readonly id: number;
  readonly manualName: string;
  /** Of the manual, or for a store user of the store in this manual. */
  readonly status: Status;
  /** For a store user only. */
  readonly storeId?: number;
}
