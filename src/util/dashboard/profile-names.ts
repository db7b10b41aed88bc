import type { FilterProfile } from '@/interfaces/dashboard/filter-data';

/** The keys by which dialogs and tables name whom a report is about, in the order in which they are offered. */
export const PROFILE_NAMES: Readonly<Record<FilterProfile, string>> = {
  store: 'common.store',
  supervisor: 'common.reviewer',
  comercial: 'common.commercial',
  viewer: 'common.viewer',
  group: 'common.group',
};
