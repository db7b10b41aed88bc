/*
 * Lets the user choose manuals from a paged list of months and hands the whole choice on after a
 * change. Whether a month or a manual is chosen stands in a signal on the row itself, and the
 * choice is derived from those rows. Taps change the signals and then call report(), which works
 * out the order of choosing and emits ids and months together. A new period or search goes through
 * reload(), which forgets the order, emits null and only then starts the list again. Later pages
 * get the ids chosen so far, so that manuals may arrive already chosen.
 */
import { LowerCasePipe } from '@angular/common';
import { Component, computed, effect, inject, output, untracked } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CheckComponent } from '@/components/list/check/check.component';
import { GroupComponent } from '@/components/list/group/group.component';
import { ItemComponent } from '@/components/list/item/item.component';
import { ListHeaderComponent } from '@/components/list/list-header/list-header.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { CalendarBlackIcon } from '@/icons/icons/calendar-black.icon';
import type { FilterId } from '@/interfaces/filter-id';
import { DashboardService } from '@/providers/dashboard/dashboard.service';
import { completeMonth } from '@/util/dashboard/complete-month';
import { DashboardUtils, type ManualMonthGroup, type MonthManual } from '@/util/dashboard/dashboard-utils';
import { formatDay } from '@/util/dates/days';
import { NoticeService } from '@/util/notice/notice.service';
import type { Page } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';
import type { FilterItem } from '@/util/filters/filter-item';
import { ManualsHeadComponent } from '../manuals-head/manuals-head.component';
import { ManualsList } from '../manuals-list';

/** All chosen manuals, as one item. */
export type ChosenManuals = FilterItem<{
  /** In the order in which they were chosen. */
  readonly idsSelected: readonly FilterId[];
  /** The months with chosen manuals, each with those alone. */
  readonly grouping: readonly { readonly title: string; readonly otherData: readonly MonthManual[] }[];
}>;

/** Lists the manuals of a period by month. Any number of them is chosen, or whole months. */
@Component({
  selector: 'pm-manual-groups-filter',
  imports: [
    CalendarBlackIcon,
    CheckComponent,
    GroupComponent,
    ItemComponent,
    ListHeaderComponent,
    LowerCasePipe,
    ManualsHeadComponent,
    ListStateComponent,
    TranslatePipe,
  ],
  templateUrl: './manual-groups-filter.component.html',
  styleUrl: '../filter-list.scss',
})
export class ManualGroupsFilterComponent extends ManualsList {
  /** Nothing whenever the list begins anew: a choice made before is not kept. */
  readonly onChange = output<ChosenManuals | null>();

  private readonly dashboard = inject(DashboardService);
  private readonly notice = inject(NoticeService);

  protected readonly manuals = new PagedList((page) => this.loadMonths(page), {
    covers: (page) => page === 1,
  });
  /**
   * Follows the rows, the members of each month and their flags, so it changes both on a tap and
   * when a page adds a chosen manual. It has the order of the list, not that of choosing.
   */
  protected readonly chosen = computed(() =>
    this.manuals
      .rows()
      .flatMap(({ members }) => members())
      .filter(({ selected }) => selected()),
  );
  /**
   * A plain field, not a signal: the effect below compares with it without running again when it
   * is written.
   */
  private inOrder: readonly MonthManual[] = [];
  protected readonly formatDay = formatDay;

  /**
   * The base constructor has registered the effect that calls reload(). Effects run later, so the
   * fields above are set by then.
   */
  constructor() {
    super();
    // With 3 manuals reported and 2 more arriving chosen, 5 > 3 leads to a report. After a tap,
    // report() has already brought the two lengths level, so nothing is emitted twice.
    effect(() => {
      // The next page brings more manuals of a chosen month.
      if (this.chosen().length > this.inOrder.length) untracked(() => this.report());
    });
  }

  clear(): void {
    this.chooseMonths(this.manuals.rows(), false);
  }

  /** Also those that have not arrived yet. */
  protected async selectAll(): Promise<void> {
    await this.notice.whileLoading(() => this.manuals.loadAll());
    this.chooseMonths(this.manuals.rows(), true);
  }

  protected async toggleMonth(month: ManualMonthGroup): Promise<void> {
    // The flag is turned here and read again below, so the rest of the month is fetched only if it
    // has just been chosen. What is loaded is reported without waiting for that.
    this.chooseMonths([month], !month.selected());
    if (month.selected()) await completeMonth(this.manuals, month, this.notice);
  }

  private chooseMonths(months: readonly ManualMonthGroup[], isChosen: boolean): void {
    for (const month of months) {
      month.selected.set(isChosen);
      for (const manual of month.members()) manual.selected.set(isChosen);
    }
    // An empty list reports nothing, so clear() before any month has come emits no choice.
    if (months.length) this.report();
  }

  protected toggle(month: ManualMonthGroup, manual: MonthManual): void {
    manual.selected.update((isChosen) => !isChosen);
    // Must follow the update above, as it reads the new flag. With 3 of 4 loaded members chosen
    // the month is not; the fourth makes it so.
    month.selected.set(month.members().every(({ selected }) => selected()));
    this.report();
  }

  protected override reload(): void {
    // Has to come before the restart: loadMonths() passes these ids on, and old ones would count
    // as chosen in the new list.
    this.inOrder = [];
    this.onChange.emit(null);
    super.reload();
  }

  /**
   * Manuals still chosen keep their places and new ones follow in list order. With C and then A
   * chosen, adding B gives C, A, B, though the list reads A, B, C. Dropping C leaves A, B.
   */
  private report(): void {
    // A set keeps the order in which its elements came.
    this.inOrder = [...new Set([...this.inOrder.filter(({ selected }) => selected()), ...this.chosen()])];
    const idsSelected = this.inOrder.map(({ id }) => id);
    const grouping = this.manuals
      .rows()
      .map(({ title, members }) => ({ title, otherData: members().filter(({ selected }) => selected()) }))
      .filter(({ otherData }) => otherData.length);
    this.onChange.emit(
      DashboardUtils.returnOptionSelectedFilter('MANUAL', 'MANUAL', { idsSelected, grouping }),
    );
  }

  private async loadMonths(page: number): Promise<Page<ManualMonthGroup>> {
    const { data, meta } = await this.dashboard.getListManualFilter({
      ...this.query(),
      page,
      listManuals: this.manuals.rows(),
      // A function, so that its caller gets the ids of that moment, also those chosen while the
      // request was under way.
      selectedOptions: () => this.inOrder.map(({ id }) => id),
    });
    // The server counts those of the page.
    const total = (this.manuals.total() ?? 0) + meta.total;
    // With 10 manuals counted so far and 8 on this page, the total becomes 18. Each page may
    // therefore be added only once.
    return { rows: data, total, lastPage: meta.last_page };
  }
}
