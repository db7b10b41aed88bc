/*
 * Lists manuals grouped by month, page by page, and lets the user tick single manuals or a whole
 * month. A search restarts the list, while the picking carries the choice from one list to the
 * next. Ticks of months live on the month rows, and those of manuals on their members, which are
 * what the picking sees.
 */
import { Component, computed, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { PickerSheetComponent } from '@/components/dashboard/picker-sheet/picker-sheet.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { ManualInfoComponent } from '@/components/manuals/manual-info/manual-info.component';
import { SearchBoxComponent } from '@/components/search-box/search-box.component';
import { TaskManualIcon } from '@/icons/icons/task-manual.icon';
import { CountedPipe } from '@/pipes/counted.pipe';
import { DashboardFiltersService } from '@/providers/dashboard/dashboard-filters.service';
import { DashboardService } from '@/providers/dashboard/dashboard.service';
import { completeMonth } from '@/util/dashboard/complete-month';
import type { ManualMonthGroup } from '@/util/dashboard/dashboard-utils';
import { FilterPicking } from '@/util/dashboard/filter-picking';
import { NoticeService } from '@/util/notice/notice.service';
import { type Page, readPage } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';
import { readSearch } from './read-search';

/** Chooses the manuals that the store report covers, one by one or by months. */
@Component({
  selector: 'modal-dashboard-manual-filter',
  imports: [
    CommonEmptyListingComponent,
    CountedPipe,
    ListStateComponent,
    ManualInfoComponent,
    PickerSheetComponent,
    SearchBoxComponent,
    TaskManualIcon,
    TranslatePipe,
  ],
  templateUrl: './dashboard-manual-filter.modal.html',
  styleUrl: './dashboard-manual-filter.modal.scss',
})
export class DashboardManualFilterModal {
  private readonly dashboard = inject(DashboardService);
  private readonly filters = inject(DashboardFiltersService);
  private readonly notice = inject(NoticeService);

  /** What was last searched for, and not what the box holds. */
  private searchedText = '';
  /**
   * Reads `searchedText` and `picking` only when a page is requested, so both may change between
   * pages.
   */
  protected readonly months = new PagedList((page) => this.getListManuals(page), {
    covers: (page) => page === 1,
  });
  /**
   * Flattens the months into their manuals, and follows both new rows and members added to a month
   * later.
   */
  protected readonly picking = new FilterPicking({
    read: this.filters.getManualFilter,
    save: this.filters.saveManualFilter,
    listed: computed(() => this.months.rows().flatMap(({ members }) => members())),
  });

  /**
   * A search for nothing loads the first page without narrowing it.
   */
  constructor() {
    this.search('');
  }

  /**
   * The order matters. The text is set first because the request reads it, and the ticks are taken
   * while the old rows are still listed, before the restart.
   */
  protected search(text: string): void {
    this.searchedText = text;
    this.picking.takeTicks();
    void this.months.restart();
  }

  /**
   * Does nothing if no search is in force, which spares a reload when the box held only text that
   * was never searched for.
   */
  protected removeFilter(): void {
    if (this.searchedText) this.search('');
  }

  /**
   * The month is flipped first, and its manuals then take its new state, whatever each had before:
   * a month with one of three manuals ticked gets all three. Only ticking goes on to
   * `completeMonth`; unticking ends with the manuals at hand.
   */
  protected async selectGroup(month: ManualMonthGroup): Promise<void> {
    const { selected, members } = month;
    selected.update((isSelected) => !isSelected);
    for (const manual of members()) manual.selected.set(selected());
    if (selected()) await completeMonth(this.months, month, this.notice);
  }

  /**
   * The picking knows only the manuals, so the ticks of the months have to be taken off here.
   */
  protected cleanFilter(): void {
    for (const { selected } of this.months.rows()) selected.set(false);
    this.picking.clear();
  }

  /**
   * Sends one of month, year or name, as `readSearch` tells them apart: "12" goes out as a month.
   * The months listed so far and the chosen ids go along with each page.
   */
  private async getListManuals(page: number): Promise<Page<ManualMonthGroup>> {
    return readPage(
      await this.dashboard.getListManualFilter({
        ...readSearch(this.searchedText),
        page,
        listManuals: this.months.rows(),
        selectedOptions: this.picking.chosenIds,
      }),
    );
  }
}
