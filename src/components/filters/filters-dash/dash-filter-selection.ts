import { signal } from '@angular/core';
import type { PeriodItem } from '@/modals/selects2/dash-period-filter/dash-period-filter.modal';
import type { ChosenManuals } from '../manual-groups-filter/manual-groups-filter.component';
import type { ProfileItem } from '../profile-item';

/** What the indicators are filtered by. The dashboard, its filter dialog and the list of filters hold the same object. */
export class DashFilterSelection {
  readonly manual = signal<ChosenManuals | null>(null);
  readonly period = signal<PeriodItem | null>(null);
  /** Its stores are among those that the manuals or the period cover. */
  readonly profile = signal<ProfileItem | null>(null);
}
