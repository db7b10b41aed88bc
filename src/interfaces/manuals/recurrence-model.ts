/**
 * One way of repeating a manual. The server offers six, whose place tells their kind: two daily ones, weekly,
 * monthly by day, monthly by weekday, yearly.
 */
export interface RecurrenceModel {
  readonly id: number;
  readonly name: string;
  /** Where the repetition starts and ends, in the server's words. */
  readonly startWeek: string;
  readonly endWeek: string;
  readonly disabled: boolean;
}

/** The longest period that each model allows, in days, by its place. */
export const LONGEST_RECURRING_PERIODS: readonly number[] = [1, 1, 7, 15, 30, 365];
