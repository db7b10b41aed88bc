import { signal } from '@angular/core';
import { type FilterFields, FilterGroup, FilterItem } from '@/util/filters/filter-item';
import type { DashCategory } from '@/interfaces/dashboard/dash-category';
import type { DashManualEntry, DashManualMonth } from '@/interfaces/dashboard/dash-manual';
import type { DashParameters, FilterData, ReasonKind } from '@/interfaces/dashboard/filter-data';
import { type FilterId, isAmong } from '@/interfaces/filter-id';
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

/** What the screens of the dashboards derive from the server's records, and the bodies with which they ask for them. */
export const DashboardUtils = {
  /** Restricts nothing. */
  defaultFilterData(): FilterData {
    return {
      filterType: '',
      manuals: [],
      groups: [],
      stores: [],
      spaces: [],
      categories: [],
      responsibles: [],
      comercials: [],
      viewers: [],
      startDate: null,
      endDate: null,
      photosStatus: 'AP',
      indicators: ['done', 'notApply', 'quality', 'rework', 'onTime', 'storeExecutionTime', 'notEvaluated'],
      dateChanged: false,
    };
  },

  /** Holds only what is set. `columnOrder` is a column, with "-" before it for descending. */
  getParameters(filters: FilterData, page?: number, search?: string, columnOrder?: string): DashParameters {
    const { manuals, dateChanged, startDate, endDate, filterType } = filters;
    const { groups, stores, spaces, responsibles, comercials, viewers } = filters;
    return {
      ...(manuals.length && { manuals }),
      ...(dateChanged && { start: startDate, end: endDate }),
      ...(filterType && {
        profile: filterType,
        ...{ groups, stores, spaces, responsibles, comercials, viewers },
      }),
      ...(page && { page }),
      ...(search && { search }),
      ...(columnOrder && { sort: columnOrder }),
    };
  },

  /** Without a size the server gives them all. */
  getParametersReasons(filters: FilterData, type?: ReasonKind, size?: number): DashParameters {
    return { ...DashboardUtils.getParameters(filters), ...(type && { type }), ...(size && { size }) };
  },

  getParametersSpaces(filters: FilterData, category = false): DashParameters {
    return { ...DashboardUtils.getParameters(filters), ...(category && { category }) };
  },

  getParametersExportXlsx(filters: FilterData): FilterData {
    return { ...filters, filterType: filters.filterType || 'store' };
  },

  /** A choice that a filter hands back as one item, whatever it consists of. */
  returnOptionSelectedFilter<Data>(id: FilterId, title: string, otherData: Data): FilterItem<Data> {
    return tickedItem({ id, title, otherData }, true);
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
      const { id, name: title, photo: image } = manual;
      const isChosen = isMonthChosen || isAmong(chosenIds, id);
      return tickedItem({ id, title, image, otherData: manual }, isChosen);
    });
  },

  formatListCategory(
    categories: readonly DashCategory[],
    chosenIds: readonly FilterId[],
  ): readonly FilterItem<DashCategory>[] {
    return categories.map((category) => {
      const { id, categoryName: title } = category;
      return tickedItem({ id, title, otherData: category }, isAmong(chosenIds, id));
    });
  },

  /** "março de 2026", "March 2026" */
  formatGroupMonth(month: string): string {
    const day = dayjs(month);
    return day.format(day.locale() === 'en' ? 'MMMM YYYY' : 'MMMM [de] YYYY');
  },
};

function tickedItem<Data>(fields: FilterFields<Data>, isChosen: boolean): FilterItem<Data> {
  const item = new FilterItem(fields);
  item.selected.set(isChosen);
  return item;
}
