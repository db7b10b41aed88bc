/*
 * Holds a period in two signals that change together: one feeds the picker, the other is the list
 * of filter items that the base class works with. A new selection and a clear both go through
 * onChange, so the two cannot drift apart. Leaving closes with null in place of a selection.
 */
import { Component, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { PeriodItem } from '@/components/dashboard/filters-dash/dash-filter-selection';
import { FilterFrameComponent } from '@/components/filters/filter-frame/filter-frame.component';
import { FiltersHeaderComponent } from '@/components/filters/filters-header/filters-header.component';
import {
  FiltersPeriodComponent,
  type PeriodSelection,
} from '@/components/filters/filters-period/filters-period.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { AbstractFilterModal } from '@/modals/filters/abstract-filter.modal';
import { DashboardUtils } from '@/util/dashboard/dashboard-utils';
import { last30Days } from '@/util/dates/days';
import { PeriodFilter } from '@/util/dates/period-filter';

/** Chooses the period of a store's results, at first always the last 30 days. */
@Component({
  selector: 'modal-home-period-filter',
  imports: [FilterFrameComponent, FiltersHeaderComponent, FiltersPeriodComponent, PMIcon, TranslatePipe],
  templateUrl: './home-period-filter.modal.html',
  styles: 'h2 { margin: 0; font-size: var(--pm-text-md); }',
})
export class HomePeriodFilterModal extends AbstractFilterModal<PeriodItem> {
  /**
   * Both signals below start from this one selection, so it has to be declared before them.
   */
  private readonly initial = lastMonth();

  protected readonly periodFilter = signal(this.initial.periodFilter);
  /**
   * Starts with an item in it, so the default period is already chosen when the dialog opens.
   */
  protected override readonly filters = signal<readonly (PeriodItem | null)[]>(
    createOptionFilterPeriod(this.initial),
  );

  protected onChange(selection: PeriodSelection): void {
    this.periodFilter.set(selection.periodFilter);
    this.filters.set(createOptionFilterPeriod(selection));
  }

  protected clear(): void {
    // Clearing means going back to the default period, not to an empty list.
    this.onChange(lastMonth());
  }

  protected override closeModal(): void {
    void this.dialog.close({ selected: null });
  }
}

/**
 * Builds a new PeriodFilter and date range on each call, so a clear shares no object with an
 * earlier selection.
 */
function lastMonth(): PeriodSelection {
  return { period: 'MONTH', periodFilter: new PeriodFilter([{ value: 'MONTH' }]), dateRange: last30Days() };
}

/**
 * The period becomes the option's value and the rest travels along as its extra data: the default
 * gives "MONTH" with its periodFilter and dateRange. The list has one item because the base class
 * works with lists.
 */
function createOptionFilterPeriod({ period, ...otherData }: PeriodSelection): PeriodItem[] {
  return [DashboardUtils.returnOptionSelectedFilter('PERIOD', period, otherData)];
}
