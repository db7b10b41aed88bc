/** Asks for the report on how far the stores are with a manual. */
export interface DailyProgressReportRequest {
  /** Its id. */
  readonly manual: number;
  /** By whom the stores are listed: reviewers ("admin", or none), commercial consultants, viewers, or their groups. */
  readonly type: '' | 'admin' | 'director' | 'viewer' | 'group';
  /** The ids to which each type is narrowed; without any, all are listed. */
  readonly groups?: readonly number[];
  readonly responsibles?: readonly number[];
  readonly comercials?: readonly number[];
  readonly viewers?: readonly number[];
}
