import type { DashFilterValues } from '@/providers/dashboard/dashboard-filters.service';
import { formatDay } from '@/util/dates/days';

/** Which parts of the store report's filter a page does not offer. */
export interface ReportFilterOptions {
  readonly hideType?: boolean;
  /** Unless one is chosen. */
  readonly hideManual?: boolean;
  readonly hideCategory?: boolean;
  readonly hidePeriod?: boolean;
}

/** The type that stands in the filter of a page about evaluations, whatever is chosen elsewhere. */
export const MANUALS_ONLY = { value: 'MANUAL', description: 'Manual' };

/** Whether the report covers a kind of task; without a choice it covers all. */
export function coversType(filters: DashFilterValues | undefined, type: string): boolean {
  return !filters?.TYPES?.length || filters.TYPES.some(({ value }) => value === type);
}

/** What a page offers of the filter. A manual that is chosen counts whole, so it is named in place of the period. */
export function offeredParts(
  filters: DashFilterValues | undefined,
  { hideType, hideManual, hideCategory, hidePeriod }: ReportFilterOptions = {},
) {
  const hasManuals = coversType(filters, 'MANUAL');
  const isManualChosen = !!filters?.MANUALS?.length;
  return {
    type: !hideType,
    manual: hasManuals && (!hideManual || isManualChosen),
    category: hasManuals && !hideCategory,
    period: !hidePeriod && !isManualChosen,
  };
}

export function periodText(filters: DashFilterValues | undefined): string | null {
  const period = filters?.PERIODS[0]?.options;
  return period ? `${formatDay(period.start)} - ${formatDay(period.end)}` : null;
}

/** Of a period only the days count. */
export function isSameFilter(
  one: DashFilterValues | undefined,
  other: DashFilterValues | undefined,
): boolean {
  const [before, now] = [one, other].map((filters) =>
    JSON.stringify([periodText(filters), filters?.TYPES, filters?.MANUALS, filters?.CATEGORIES]),
  );
  return before === now;
}
