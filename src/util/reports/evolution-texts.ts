import type { EvolutionGrouping } from '@/interfaces/dashboard/evolution-report';
import { dayjs } from '@/util/dates/dates';

/** The keys by which the filter dialog and the report name a grouping. */
export const GROUPING_NAMES: Readonly<Record<EvolutionGrouping, string>> = {
  store: 'common.store',
  group: 'common.group',
  supervisor: 'common.reviewer',
  commercial: 'common.commercial',
  viewer: 'common.viewer',
  category: 'common.category',
};

/** A month of the report, "mar/26". */
export function monthText(month: string): string {
  return dayjs(month).format('MMM/YY');
}
