import { computed, signal } from '@angular/core';
import type { FilterData } from '@/interfaces/dashboard/filter-data';
import { DashboardUtils } from '@/util/dashboard/dashboard-utils';
import type { DateRange } from '@/util/dates/days';
import type { PeriodFilter } from '@/util/dates/period-filter';
import type { FilterItem } from '@/util/filters/filter-item';
import type { ChosenManuals } from '@/components/filters/manual-groups-filter/manual-groups-filter.component';
import type { ProfileItem } from '@/util/filters/profile-item';

export type PeriodItem = FilterItem<{ readonly periodFilter: PeriodFilter; readonly dateRange: DateRange }>;

/** By the id of the profile: its name in the filter, and the list for its groups or for the people behind them. */
const PROFILES = {
  1: ['store', null],
  2: ['supervisor', 'responsibles'],
  3: ['comercial', 'comercials'],
  4: ['viewer', 'viewers'],
  5: ['group', 'groups'],
} as const;

/** What the indicators are filtered by. The filter dialog and its list of filters hold the same object. */
export class DashFilterSelection {
  readonly manual = signal<ChosenManuals | null>(null);
  readonly period = signal<PeriodItem | null>(null);
  /** Its stores are among those that the manuals or the period cover. */
  readonly profile = signal<ProfileItem | null>(null);

  /** How many of the three are set. */
  readonly count = computed(() => [this.manual(), this.period(), this.profile()].filter(Boolean).length);

  /** For a dialog whose choice counts only once it is applied. */
  copy(): DashFilterSelection {
    const copy = new DashFilterSelection();
    copy.manual.set(this.manual());
    copy.period.set(this.period());
    copy.profile.set(this.profile()?.copy() ?? null);
    return copy;
  }

  toFilterData(): FilterData {
    const range = this.period()?.otherData.dateRange;
    return {
      ...DashboardUtils.defaultFilterData(),
      manuals: this.manual()?.otherData.idsSelected ?? [],
      ...(range && { startDate: range.from, endDate: range.to, dateChanged: true }),
      ...profileData(this.profile()),
    };
  }
}

function profileData(profile: ProfileItem | null): Partial<FilterData> {
  const [filterType, groups] = PROFILES[Number(profile?.id) as keyof typeof PROFILES] ?? [];
  if (!profile || !filterType) return {};
  return {
    filterType,
    stores: profile.selectedStores(),
    ...(groups && { [groups]: profile.selectedGroups() }),
  };
}
