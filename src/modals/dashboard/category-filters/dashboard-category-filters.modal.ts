/*
 * Shows a paged list of categories with ticks and keeps the choice in the dashboard's filter
 * service. The list and the picking depend on each other: the picking watches the listed rows, and
 * each request for a page sends the ids the picking holds.
 */
import { Component, inject } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { PickerSheetComponent } from '@/components/dashboard/picker-sheet/picker-sheet.component';
import { CheckComponent } from '@/components/list/check/check.component';
import { ItemComponent } from '@/components/list/item/item.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { TagFilterDashIcon } from '@/icons/icons/tag-filter-dash.icon';
import type { DashCategory } from '@/interfaces/dashboard/dash-category';
import { DashboardFiltersService } from '@/providers/dashboard/dashboard-filters.service';
import { DashboardService } from '@/providers/dashboard/dashboard.service';
import { FilterPicking } from '@/util/dashboard/filter-picking';
import { FilterItem } from '@/util/filters/filter-item';
import { type Page, readPage } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';

/** Chooses the categories of spaces that the store report covers. */
@Component({
  selector: 'modal-dashboard-category-filters',
  imports: [
    CheckComponent,
    ItemComponent,
    ListStateComponent,
    PickerSheetComponent,
    TagFilterDashIcon,
    TranslatePipe,
  ],
  templateUrl: './dashboard-category-filters.modal.html',
})
export class DashboardCategoryFiltersModal {
  private readonly dashboard = inject(DashboardService);
  private readonly filters = inject(DashboardFiltersService);

  /**
   * `picking` is declared further down, which works because this function reads it only when a
   * page is requested.
   */
  protected readonly categories = new PagedList((page) => this.getCategories(page), {
    covers: (page) => page === 1,
  });
  /**
   * Takes `categories.rows` at once, so the list has to be created first.
   */
  protected readonly picking = new FilterPicking({
    read: this.filters.getCategoryFilter,
    save: this.filters.saveCategoryFilter,
    listed: this.categories.rows,
  });
  /** No choice is the choice of all. */
  protected readonly all = new FilterItem({
    id: '',
    title: inject(TranslateService).instant('dashboard.all_fem'),
    otherData: null,
  });

  /**
   * The first page is requested here because by now all fields are set, `picking` among them,
   * which the request needs.
   */
  constructor() {
    void this.categories.loadMore();
  }

  /**
   * The chosen ids are read anew for each page, so a later page is requested with the choice as it
   * stands then.
   */
  private async getCategories(page: number): Promise<Page<FilterItem<DashCategory>>> {
    const { chosenIds } = this.picking;
    return readPage(await this.dashboard.getCategoriesFilter({ page, selectedOptions: chosenIds }));
  }
}
