import { computed, signal } from '@angular/core';
import type { FilterData, FilterProfile } from '@/interfaces/dashboard/filter-data';
import { type FilterId, isAmong } from '@/interfaces/filter-id';
import { DashboardUtils } from '@/util/dashboard/dashboard-utils';
import { queryDay } from '@/util/dates/days';
import { reportLists } from '@/util/reports/report-lists';
import { ReportPeriod } from './report-period';

/** A manual that came with the dialog is known by its id alone. */
interface ChosenManual {
  readonly id: FilterId;
  readonly manualName?: string;
}

/** Whom each profile chooses. */
const CHOSEN_BY = {
  store: 'stores',
  supervisor: 'responsibles',
  comercial: 'comercials',
  viewer: 'viewers',
  group: 'groups',
} as const;
const CHOSEN = Object.values(CHOSEN_BY);
const LISTS = [...CHOSEN, 'spaces'] as const;

const { indicators: ALL_INDICATORS, photosStatus: APPROVED } = DashboardUtils.defaultFilterData();

/** What the user has entered in the filter dialog. Made with it. */
export class ReportFilterForm {
  readonly period = new ReportPeriod();
  readonly filterType = signal<FilterProfile>('store');
  readonly photosStatus = signal(APPROVED);
  /** As a select of several choices wants them: it takes a single text for no choice. */
  readonly photoKinds = computed(() => [this.photosStatus()].flat());
  readonly indicators = signal(ALL_INDICATORS);
  readonly donePercent = signal(false);
  /** The user has changed the period. */
  readonly dateChanged = signal(false);

  private readonly chosenManuals = signal<readonly ChosenManual[]>([]);
  readonly manuals = computed(() => this.chosenManuals().map(({ id }) => id));
  readonly manualNames = computed(() =>
    this.chosenManuals()
      .flatMap(({ manualName }) => manualName ?? [])
      .join(', '),
  );
  readonly lists = reportLists(this.manuals);
  readonly profileList = computed(() => this.lists[CHOSEN_BY[this.filterType()]]);

  /** True when others were chosen before. */
  chooseManuals(manuals: readonly ChosenManual[]): boolean {
    const before = this.manuals();
    this.chosenManuals.set(manuals);
    return before.length !== manuals.length || !manuals.every(({ id }) => isAmong(before, id));
  }

  /** Gives up the manuals that are not offered any more. True when there were some. */
  keepOnly(offered: readonly FilterId[]): boolean {
    return this.chooseManuals(this.chosenManuals().filter(({ id }) => isAmong(offered, id)));
  }

  /** Whatever was chosen for the former profile counts no more. */
  changeProfile(profile: FilterProfile): void {
    this.filterType.set(profile);
    for (const name of CHOSEN) this.lists[name].unchoose();
  }

  /** All but the manuals. */
  reset(): void {
    for (const list of Object.values(this.lists)) list.clear();
    this.period.reset();
    this.filterType.set('store');
    this.photosStatus.set(APPROVED);
    this.indicators.set(ALL_INDICATORS);
    this.donePercent.set(false);
    this.dateChanged.set(false);
  }

  fill(filters: FilterData): void {
    this.chosenManuals.set(filters.manuals.map((id) => ({ id })));
    for (const name of LISTS) this.lists[name].ids.set(filters[name]);
    this.period.reset({ start: dayOf(filters.startDate), end: dayOf(filters.endDate) });
    this.filterType.set(filters.filterType || 'store');
    this.photosStatus.set(filters.photosStatus);
    this.indicators.set(filters.indicators);
    this.donePercent.set(filters.donePercent ?? false);
    this.dateChanged.set(filters.dateChanged);
  }

  toFilterData(): FilterData {
    const { groups, stores, spaces, responsibles, comercials, viewers } = this.lists;
    return {
      filterType: this.filterType(),
      manuals: this.manuals(),
      groups: groups.ids(),
      stores: stores.ids(),
      spaces: spaces.ids(),
      categories: [],
      responsibles: responsibles.ids(),
      comercials: comercials.ids(),
      viewers: viewers.ids(),
      startDate: this.period.start(),
      endDate: this.period.end(),
      photosStatus: this.photosStatus(),
      indicators: this.indicators(),
      dateChanged: this.dateChanged(),
      donePercent: this.donePercent(),
    };
  }
}

function dayOf(date: FilterData['startDate']): string {
  return date ? queryDay(date) : '';
}
