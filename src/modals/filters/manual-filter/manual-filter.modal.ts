import { Component, inject, input, linkedSignal, signal, viewChild } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { FilterFrameComponent } from '@/components/filters/filter-frame/filter-frame.component';
import { IconToggleComponent } from '@/components/filters/icon-toggle/icon-toggle.component';
import {
  type ChosenManuals,
  ManualGroupsFilterComponent,
} from '@/components/filters/manual-groups-filter/manual-groups-filter.component';
import {
  ManualFilterComponent,
  type ManualItem,
} from '@/components/filters/manual-filter/manual-filter.component';
import type { ManualsList } from '@/components/filters/manuals-list';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { sameId } from '@/interfaces/filter-id';
import { PeriodFilter } from '@/util/dates/period-filter';
import { AlertService } from '@/util/alert/alert.service';
import { periodUntilToday } from '@/util/dates/days';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PlatformService } from '@/util/platform/platform.service';
import { AbstractFilterModal } from '../abstract-filter.modal';

/** Chooses the manual of a report, or the manuals of the dashboard. Leaving it changes nothing. */
@Component({
  selector: 'modal-manual-filter',
  imports: [
    FilterFrameComponent,
    IconToggleComponent,
    ManualFilterComponent,
    ManualGroupsFilterComponent,
    PMIcon,
    TranslatePipe,
  ],
  templateUrl: './manual-filter.modal.html',
})
export class ManualFilterModal extends AbstractFilterModal<ChosenManuals | ManualItem> {
  /** Lists the manuals by month, and any number of them is chosen. */
  readonly group = input(false);
  readonly saveAndCloseButtons = input(false);

  private readonly alerts = inject(AlertService);
  private readonly navigation = inject(NavigationService);
  private readonly translate = inject(TranslateService);
  protected readonly isWeb = inject(PlatformService).isWeb;

  protected readonly list = viewChild.required<ManualsList>('list');
  protected readonly isSearchShown = linkedSignal(() => this.isWeb && !this.group());
  protected readonly dateRange = signal(periodUntilToday('YEAR'));
  private readonly periodFilter = new PeriodFilter([{ value: 'YEAR' }]);

  /** After a clear the phone's opener keeps its manual; the web's reads the empty element and drops it. */
  protected choose(manual: ChosenManuals | ManualItem | null): void {
    this.filters.set(manual || this.isWeb ? [manual] : []);
  }

  protected async openCalendar(): Promise<void> {
    const answer = await this.navigation.openDialog('FiltersPeriodModal', {
      periodFilter: this.periodFilter,
    });
    if (answer) this.dateRange.set(answer.dateRange);
  }

  protected override async apply(): Promise<void> {
    if (!this.isReplacing() || (await this.confirmChange())) super.apply();
  }

  protected override closeModal(): void {
    void this.dialog.close({ selected: null });
  }

  private isReplacing(): boolean {
    const [before] = this.given();
    const [now] = this.filters();
    return !!before && !!now && !sameId(before.id, now.id);
  }

  /** The opener drops the filters that depend on the manual. */
  private async confirmChange(): Promise<boolean> {
    const text = (key: string): string => this.translate.instant(key);
    const answer = await this.alerts.showAlertModal({
      headerIcon: 'Iconly/Light/Danger',
      title: text('photos_report.change_manual'),
      template: 'photo-report-change-filters-template',
      actionLabel: text('photos_report.to_change'),
      actionIcon: 'icon-check-checkbox',
      actionClasses: 'default',
      footerLink: text('photos_report.no_back'),
    });
    return !!answer?.confirm;
  }
}

/** One dialog takes the form of each platform, so it answers to both names. */
export { ManualFilterModal as ManualFilterDesktopModal };
