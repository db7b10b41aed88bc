import type { PagingMeta } from '../paging-meta';
import type { Numeric } from './numeric';

/** Counts stores. */
export type DeliveryStatus = Readonly<Record<'transport' | 'problem' | 'received', Numeric>>;

export interface DeliveryDay {
  /** As it is shown. */
  readonly date: string;
  readonly delivered: Numeric;
}

export type SolvedProblems = Readonly<Record<'sent' | 'cancelled', Numeric>>;

export type OpenProblems = Readonly<Record<'defective' | 'absent' | 'notReceived', Numeric>>;

export interface ReportedReason {
  readonly reason: string;
  readonly quantity: Numeric;
}

/** Whole days, and the hours left over. */
export type AverageTime = Readonly<Record<'dias' | 'horas', Numeric>>;

export interface StatusSummaryRow {
  /** As it is shown. */
  readonly status: string;
  readonly quantity: Numeric;
  readonly ratio: Numeric;
}

/** A status by which a summary counts: its rows hold that count under the `code`, or nothing for 0. */
export interface SummaryReason {
  readonly code: string;
  readonly description: string;
}

type CountsByCode = Readonly<Record<string, Numeric | null | undefined>>;

export type UserSummaryRow = CountsByCode & {
  readonly name: string;
  readonly photo?: string | null;
  readonly total: Numeric;
  readonly ratio: Numeric;
};

export interface SummaryByUser {
  readonly data: readonly UserSummaryRow[];
  readonly reasons: readonly SummaryReason[];
  readonly meta: PagingMeta;
}

export type DateSummaryRow = CountsByCode & {
  /** As it is shown. */
  readonly date: string;
  readonly estimated?: Numeric;
  readonly total?: Numeric;
};

export interface SummaryByDate {
  readonly data: readonly DateSummaryRow[];
  readonly reasons: readonly SummaryReason[];
  /** Percent. */
  readonly ratio: CountsByCode;
}
