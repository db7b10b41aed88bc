import { signal } from '@angular/core';
import type { FilterData } from '@/interfaces/dashboard/filter-data';
import type { DateRange } from '@/util/dates/days';
import type { PeriodFilter } from '@/util/dates/period-filter';
import type { FilterItem } from '@/util/filters/filter-item';
import type { ChosenManuals } from '@/components/filters/manual-groups-filter/manual-groups-filter.component';
import type { ProfileItem } from '@/util/filters/profile-item';

export type PeriodItem = FilterItem<{ readonly periodFilter: PeriodFilter; readonly dateRange: DateRange }>;

/** What the indicators are filtered by. The dashboard, its filter dialog and the list of filters hold the same object. */
export class DashFilterSelection {
  readonly manual = signal<ChosenManuals | null>(null);
  readonly period = signal<PeriodItem | null>(null);
  /** Its stores are among those that the manuals or the period cover. */
  readonly profile = signal<ProfileItem | null>(null);

  /** What the dialog made of the three when they were last applied. */
  readonly filterData = signal<FilterData | null>(null);
  /** How many of the three were set then, for the badge of the filter button; null for none. */
  readonly count = signal<number | null>(null);
}
