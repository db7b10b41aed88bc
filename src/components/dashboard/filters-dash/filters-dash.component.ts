/*
 * Lets the user narrow the indicators through dialogs and keeps the choice in one shared selection
 * object. Each dialog is awaited, its answer is written into the signals of that object, and the
 * object is then emitted to the parent. A new manual or period drops the profile, because the
 * stores of a profile are picked from what the manual or period covers. An effect watches the same
 * signals and takes down the warning banner as soon as the choice changes.
 */
import { Component, effect, inject, input, linkedSignal, output } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { FilterFieldComponent } from '@/components/filter-field/filter-field.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { AlertService } from '@/util/alert/alert.service';
import { DashboardUtils } from '@/util/dashboard/dashboard-utils';
import { formatDay } from '@/util/dates/days';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PlatformService } from '@/util/platform/platform.service';
import { FilterItem } from '@/util/filters/filter-item';
import { FiltersHeaderComponent } from '@/components/filters/filters-header/filters-header.component';
import type { ChosenManuals } from '@/components/filters/manual-groups-filter/manual-groups-filter.component';
import { SelectedFilterComponent } from '@/components/filters/selected-filter/selected-filter.component';
import { DashFilterSelection, type PeriodItem } from './dash-filter-selection';

/** The filters of the indicators: manuals or else a period, and then the stores of a profile. */
@Component({
  selector: 'pm-filters-dash',
  imports: [FilterFieldComponent, FiltersHeaderComponent, PMIcon, SelectedFilterComponent, TranslatePipe],
  templateUrl: './filters-dash.component.html',
  styleUrl: '../../filters/filter-list.scss',
  // Both days on one line.
  styles: '.period { --selected-width: 240px; }',
})
export class FilterDashComponent {
  /** Changed in place, also without a report: when a chip is deleted. */
  readonly filters = input<DashFilterSelection>();
  /** Users of a store see no other stores. */
  readonly isStore = input(false);
  /** The web frame has a button of its own for it. */
  readonly showClearFilter = input(true);
  /**
   * Hands out the object held here, not a copy, so a listener that keeps it also sees what is
   * changed in place later.
   */
  readonly changeFilters = output<DashFilterSelection>();

  private readonly alerts = inject(AlertService);
  private readonly navigation = inject(NavigationService);
  private readonly translate = inject(TranslateService);
  private readonly isWeb = inject(PlatformService).isWeb;

  /**
   * Follows the input, yet can be replaced locally by `deleteAllFilters`. A new object from the
   * parent overrides such a replacement, and without any input the component works on an empty
   * selection of its own.
   */
  protected readonly selection = linkedSignal(() => this.filters() ?? new DashFilterSelection());

  constructor() {
    effect(() => {
      const { manual, period, profile } = this.selection();
      // Taking the signals out of the object does not read them. These calls make the effect
      // depend on their values; without them only a swapped selection would run it again.
      for (const filter of [manual, period, profile]) filter();
      // The banner warned of the selection as it was.
      this.alerts.closeAlertsInfo();
    });
  }

  protected async goToManualFilters(): Promise<void> {
    const answer = await this.navigation.openDialog(
      this.isWeb ? 'ManualFilterDesktopModal' : 'ManualFilterModal',
      { selected: this.selection().manual(), group: true },
    );
    // A dialog closed without an answer, or with an empty list, leaves the selection as it is and
    // reports nothing.
    if (!answer?.selected?.length) return;
    const [manuals] = answer.selected;
    // An answer without `grouping`, or one whose first group is empty, ends as null and so clears
    // the manual and the profile.
    this.setManual(manuals && 'grouping' in manuals.otherData ? toChip(manuals.otherData) : null);
    this.report();
  }

  protected async goToPeriodFilters(): Promise<void> {
    const answer = await this.navigation.openDialog(
      this.isWeb ? 'DashPeriodFilterDesktopModal' : 'DashPeriodFilterModal',
      { selected: this.selection().period() },
    );
    const [period] = answer?.selected ?? [];
    if (!period) return;
    const { from, to } = period.otherData.dateRange;
    // The chip is titled with both ends of the range, while `otherData` goes along unchanged
    // because `toFilterData` and the profile dialog read the dates from it.
    const title = `${formatDay(from)} - ${formatDay(to)}`;
    this.setPeriod(DashboardUtils.returnOptionSelectedFilter('PERIOD', title, period.otherData));
    this.report();
  }

  protected async goToProfileFilters(): Promise<void> {
    const { manual, period, profile } = this.selection();
    // Without a period both ends are undefined, and the dialog then gets null instead of a
    // half-filled range.
    const { from: start, to: end } = period()?.otherData.dateRange ?? {};
    const answer = await this.navigation.openDialog(
      this.isWeb ? 'ProfileFilterDesktopModal' : 'PhotosReportProfileFilterModal',
      {
        selected: profile(),
        manuals: manual()?.otherData.idsSelected ?? [],
        period: start && end ? { start, end } : null,
      },
      // A tap outside would leave the profile as it stands in the middle of a change.
      { backdropDismiss: false },
    );
    if (!answer) return;
    // Unlike in the other two dialogs, an answer with nothing selected counts: it removes the
    // profile.
    profile.set(answer.selected?.[0] ?? null);
    this.report();
  }

  /**
   * Does not report by itself; a caller whose change should reach the parent calls `report`
   * afterwards.
   */
  protected setManual(manual: ChosenManuals | null): void {
    this.selection().manual.set(manual);
    this.selection().profile.set(null);
  }

  protected setPeriod(period: PeriodItem | null): void {
    this.selection().period.set(period);
    this.selection().profile.set(null);
  }

  protected deleteAllFilters(): void {
    // A fresh object leaves the one from `filters` with its values, so the parent learns of the
    // clearing through the report.
    this.selection.set(new DashFilterSelection());
    this.report();
  }

  /** A manual and a period exclude each other. */
  protected clickFilterDisabled(): void {
    this.alerts.showAlertsInfo({
      id: 'AlertInfoComponentSelectModal',
      title: this.translate.instant('common.alert'),
      message: this.translate.instant('dashboard.not_possible_select_manual_and_period'),
      icon: 'info-square',
      backgroundColor: '#FF2222',
      onClick: () => this.alerts.closeAlertsInfo(),
    });
  }

  private report(): void {
    this.changeFilters.emit(this.selection());
  }
}

/** Named after the first manual. Nothing when none is chosen. */
function toChip(manuals: ChosenManuals['otherData']): ChosenManuals | null {
  const first = manuals.grouping[0]?.otherData[0];
  if (!first) return null;
  // With three ids the description is "+ 2"; with a single one nothing is left over and the start
  // day of the manual stands there.
  const others = manuals.idsSelected.length - 1;
  const description = others ? `+ ${others}` : formatDay(first.otherData.start);
  return new FilterItem({ id: 'MANUAL', title: first.title, description, otherData: manuals });
}
