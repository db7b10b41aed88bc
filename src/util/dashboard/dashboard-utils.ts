import { signal } from '@angular/core';
import { FilterGroup, FilterItem } from '@/util/filters/filter-item';
import type { DashManualEntry, DashManualMonth } from '@/interfaces/dashboard/dash-manual';
import { type FilterId, sameId } from '@/interfaces/filter-id';
import { dayjs } from '@/util/dates/dates';

export type MonthManual = FilterItem<DashManualEntry>;

/** The manuals of one month. The next page of the list may bring more of them. */
export class ManualMonthGroup extends FilterGroup<MonthManual, null> {
  constructor(
    month: string,
    private readonly manuals = signal<readonly MonthManual[]>([]),
  ) {
    const title = DashboardUtils.formatGroupMonth(month);
    super({ id: month, title, icon: 'Iconly/Light/24/Document', otherData: null }, manuals);
  }

  add(manuals: readonly MonthManual[]): void {
    this.manuals.update((before) => [...before, ...manuals]);
  }
}

/** What the screens of the dashboards derive from the server's records. */
export const DashboardUtils = {
  /** A choice that a filter hands back as one item, whatever it consists of. */
  returnOptionSelectedFilter<Data>(id: FilterId, title: string, otherData: Data): FilterItem<Data> {
    const item = new FilterItem({ id, title, otherData });
    item.selected.set(true);
    return item;
  },

  /** Adds the manuals of one page to the months of `list`, and returns the months that are not in it. */
  updateListManuals(
    page: Readonly<Record<string, DashManualMonth>>,
    list: readonly ManualMonthGroup[],
    chosenIds: readonly FilterId[],
  ): readonly ManualMonthGroup[] {
    return Object.values(page).flatMap(({ month, manuals }) => {
      const known = list.find(({ id }) => id === month);
      const group = known ?? new ManualMonthGroup(month);
      group.add(DashboardUtils.manualMapFormat(manuals, chosenIds, group.selected()));
      return known ? [] : [group];
    });
  },

  /** A month that is chosen as a whole chooses those that arrive for it later. */
  manualMapFormat(
    manuals: readonly DashManualEntry[],
    chosenIds: readonly FilterId[],
    isMonthChosen: boolean,
  ): readonly MonthManual[] {
    return manuals.map((manual) => {
      const item = new FilterItem({
        id: manual.id,
        title: manual.name,
        image: manual.photo,
        otherData: manual,
      });
      item.selected.set(isMonthChosen || chosenIds.some((id) => sameId(id, manual.id)));
      return item;
    });
  },

  /** "março de 2026" */
  formatGroupMonth(month: string): string {
    return dayjs(month).format('MMMM [de] YYYY');
  },
};
