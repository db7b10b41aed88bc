import { Component, inject, input, linkedSignal, signal, viewChild } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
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
import { PeriodFilter } from '@/util/dates/period-filter';
import { periodUntilToday } from '@/util/dates/days';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PlatformService } from '@/util/platform/platform.service';
import { SingleFilterModal } from '../single-filter.modal';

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
export class ManualFilterModal extends SingleFilterModal<ChosenManuals | ManualItem> {
  /** Lists the manuals by month, and any number of them is chosen. */
  readonly group = input(false);

  private readonly navigation = inject(NavigationService);
  protected readonly isWeb = inject(PlatformService).isWeb;
  protected readonly question = 'photos_report.change_manual';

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
}

/** One dialog takes the form of each platform, so it answers to both names. */
export { ManualFilterModal as ManualFilterDesktopModal };
