/*
 * Shows the kept filter as a period and up to three rows of chips, and lets each part be changed
 * or removed. The service holds the truth: a change is written there first, and `load` is then
 * reloaded to bring the view up to date. Choosing is left to other dialogs, during which this one
 * is put aside through `standAside`.
 */
import { NgComponentOutlet } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FilterFieldComponent } from '@/components/filter-field/filter-field.component';
import { SelectedFilterComponent } from '@/components/filters/selected-filter/selected-filter.component';
import { FiltersEnum } from '@/Enums/filters.enum';
import { CalendarFilterDashIcon } from '@/icons/icons/calendar-filter-dash.icon';
import { FileFilterDashIcon } from '@/icons/icons/file-filter-dash.icon';
import { FilterFilterDashIcon } from '@/icons/icons/filter-filter-dash.icon';
import { TagFilterDashIcon } from '@/icons/icons/tag-filter-dash.icon';
import { DashboardFiltersService } from '@/providers/dashboard/dashboard-filters.service';
import { offeredParts, periodText, type ReportFilterOptions } from '@/util/dashboard/report-filter';
import { ReportPeriodService } from '@/util/dashboard/report-period.service';
import type { SelectedOptionValue } from '@/util/dates/period-filter';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { Action } from '@/util/failure/action';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NavigationService } from '@/util/navigation/navigation.service';

/** Stands for all choices after the first. */
const OTHERS = 'OTHERS_VALUES';

type Choices = readonly SelectedOptionValue[];

/** Sums up the store report's filter. Every change is kept at once, so the opener reads the filter anew. */
@Component({
  selector: 'modal-dashboard-filters',
  imports: [
    CalendarFilterDashIcon,
    DialogFrame,
    FilterFieldComponent,
    NgComponentOutlet,
    SelectedFilterComponent,
    TranslatePipe,
  ],
  templateUrl: './dashboard-filters.modal.html',
  styleUrl: './dashboard-filters.modal.scss',
  host: { '[class.aside]': 'isAside()' },
})
export class DashboardFiltersModal {
  /** What the opener's page does not filter by. */
  readonly options = input<ReportFilterOptions>();

  private readonly navigation = inject(NavigationService);
  private readonly reportPeriod = inject(ReportPeriodService);
  private readonly service = inject(DashboardFiltersService);
  readonly dialog = inject<DialogRef>(DialogRef);

  private readonly load = new LatestLoad(() => this.service.getSelectedValues());
  /**
   * What is offered depends both on the loaded filter and on the opener's options, so rows can
   * come and go after a reload.
   */
  protected readonly offered = computed(() => offeredParts(this.load.value(), this.options()));
  protected readonly period = computed(() => periodText(this.load.value()));
  /**
   * Each row joins a kind of filter with its choices and the dialog that changes them. Until the
   * filter has loaded the choices are empty, and rows that aren't offered are left out altogether.
   */
  protected readonly rows = computed(() => {
    const offered = this.offered();
    const filters = this.load.value();
    return [
      {
        key: FiltersEnum.CATEGORY,
        title: 'common.categories',
        icon: TagFilterDashIcon,
        choices: filters?.CATEGORIES ?? [],
        isShown: offered.category,
        open: () => this.navigation.openDialog('DashboardCategoryFiltersModal'),
      },
      {
        key: FiltersEnum.TYPE,
        title: 'dashboard.types',
        icon: FilterFilterDashIcon,
        choices: filters?.TYPES ?? [],
        isShown: offered.type,
        open: () => this.navigation.openDialog('DashboardTypeFilterModal'),
      },
      {
        key: FiltersEnum.MANUAL,
        title: 'common.manuals',
        icon: FileFilterDashIcon,
        choices: filters?.MANUALS ?? [],
        isShown: offered.manual,
        open: () => this.navigation.openDialog('DashboardManualFilterModal'),
      },
    ].filter(({ isShown }) => isShown);
  });
  /**
   * Covers the choosing of any part, so that `isAside` stays set for as long as the other dialog's
   * change is running.
   */
  private readonly picking = new Action();
  /** Another dialog has taken its place. */
  protected readonly isAside = this.picking.running;

  constructor() {
    void this.load.reload();
  }

  /**
   * Up to two choices are shown as they are. From three on, the first is followed by a count of
   * the rest: five choices become the first and "+4". The smallest count is "+2".
   */
  protected chipsOf(choices: Choices): Choices {
    if (choices.length < 3) return choices;
    return [choices[0], { value: OTHERS, description: `+${choices.length - 1}` }];
  }

  /**
   * `choices` has to be the full list of the row and not its chips, because what remains of it is
   * written back as the new filter.
   */
  protected async deleteFilter(
    key: FiltersEnum,
    choices: Choices,
    { value }: SelectedOptionValue,
  ): Promise<void> {
    // The chip that counts the others removes them all and keeps the first: of [a, b, c] only [a]
    // remains. An ordinary chip removes just its own value, so taking b from [a, b] also leaves
    // [a].
    const remaining =
      value === OTHERS ? choices.slice(0, 1) : choices.filter((choice) => choice.value !== value);
    await this.service.updateFilter(key, remaining);
    await this.load.reload();
  }

  protected async deleteAllFilters(): Promise<void> {
    // Goes through every kind in the enum, also those whose row is hidden. The writes run one
    // after another, and the view is reloaded once after the last; if one rejects, the rest and
    // the reload don't happen.
    for (const key of Object.values(FiltersEnum)) await this.service.updateFilter(key, []);
    await this.load.reload();
  }

  /**
   * The period isn't one of the `rows`, but its choosing takes the same way through `standAside`.
   */
  protected goToPeriod(): Promise<void> {
    return this.standAside(() => this.reportPeriod.choose());
  }

  /** While another dialog changes the filter. */
  protected async standAside(change: () => Promise<unknown>): Promise<void> {
    // The reload waits until the other dialog is done, and is skipped when `run` gives a falsy
    // result.
    if (await this.picking.run(change)) await this.load.reload();
  }
}
