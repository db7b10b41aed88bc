/*
 * Holds one period item in the `filters` signal that it overrides from `AbstractFilterModal`, and
 * replaces it whenever the period component reports a selection. The list never has more than this
 * one entry.
 */
import { Component, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FilterFrameComponent } from '@/components/filters/filter-frame/filter-frame.component';
import type { PeriodItem } from '@/components/dashboard/filters-dash/dash-filter-selection';
import { FiltersHeaderComponent } from '@/components/filters/filters-header/filters-header.component';
import {
  FiltersPeriodComponent,
  type PeriodSelection,
} from '@/components/filters/filters-period/filters-period.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { PeriodFilter } from '@/util/dates/period-filter';
import { DashboardUtils } from '@/util/dashboard/dashboard-utils';
import { last30Days } from '@/util/dates/days';
import { AbstractFilterModal } from '@/modals/filters/abstract-filter.modal';

/** Chooses the period of the dashboard, at first always the last 30 days. */
@Component({
  selector: 'dash-period-filter',
  imports: [FilterFrameComponent, FiltersHeaderComponent, FiltersPeriodComponent, PMIcon, TranslatePipe],
  templateUrl: './dash-period-filter.modal.html',
  styles: 'h2 { margin: 0; font-size: var(--pm-text-md); }',
})
export class DashPeriodFilterModal extends AbstractFilterModal<PeriodItem> {
  /**
   * Starts on `MONTH` and is shared with the first item below, so it has to be declared before
   * `filters`.
   */
  protected readonly periodFilter = new PeriodFilter([{ value: 'MONTH' }]);
  /**
   * The 30 days are counted when the dialog is created, whatever period was in force before.
   */
  protected override readonly filters = signal<readonly (PeriodItem | null)[]>([
    toItem('', { periodFilter: this.periodFilter, dateRange: last30Days() }),
  ]);

  /**
   * Sets a new array instead of changing the old one, since a signal tells its readers only of a
   * new value.
   */
  protected choose({ period, periodFilter, dateRange }: PeriodSelection): void {
    this.filters.set([toItem(period, { periodFilter, dateRange })]);
  }

  /**
   * Closing without applying still gives a result, with `selected` as null, so the opener can read
   * that field.
   */
  protected override closeModal(): void {
    void this.dialog.close({ selected: null });
  }
}

/**
 * Wraps a period in the form that dashboard filters share, under the kind `PERIOD`.
 */
function toItem(code: string, otherData: PeriodItem['otherData']): PeriodItem {
  return DashboardUtils.returnOptionSelectedFilter('PERIOD', code, otherData);
}

/** One dialog takes the form of each platform, so it answers to both names. */
export { DashPeriodFilterModal as DashPeriodFilterDesktopModal };
