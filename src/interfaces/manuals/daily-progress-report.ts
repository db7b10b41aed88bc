import type { FilterId } from '../filter-id';

/** Asks for the report on how far the stores are with a manual. */
export interface DailyProgressReportRequest {
  /** Its id. */
  readonly manual: number;
  /** By whom the stores are listed: reviewers ("admin", or none), commercial consultants, viewers, or their groups. */
  readonly type: '' | 'admin' | 'director' | 'viewer' | 'group';
  /** The ids to which each type is narrowed; without any, all are listed. */
  readonly groups?: readonly FilterId[];
  readonly responsibles?: readonly FilterId[];
  readonly comercials?: readonly FilterId[];
  readonly viewers?: readonly FilterId[];
}
