/*
 * Takes the count and the searched text from its owner and gives back what the user asks for as
 * events: a search, a period or clearing. It loads nothing itself. The only state that changes
 * here is which of the two inputs, period or search, is open.
 */
import { Component, inject, input, linkedSignal, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { PeriodFilter } from '@/util/dates/period-filter';
import type { DateRange } from '@/util/dates/days';
import { PlatformService } from '@/util/platform/platform.service';
import { FiltersHeaderComponent } from '../filters-header/filters-header.component';
import { FiltersPeriodComponent } from '../filters-period/filters-period.component';
import { IconToggleComponent } from '../icon-toggle/icon-toggle.component';
import { InputFilterComponent } from '../input-filter/input-filter.component';

/** Stands above a list of manuals, which are searched for by name and, on the web, by period. */
@Component({
  selector: 'pm-manuals-head',
  imports: [
    FiltersHeaderComponent,
    FiltersPeriodComponent,
    IconToggleComponent,
    InputFilterComponent,
    PMIcon,
    TranslatePipe,
  ],
  templateUrl: './manuals-head.component.html',
  styleUrl: '../filter-list.scss',
})
export class ManualsHeadComponent {
  readonly hint = input<string>();
  readonly chosenCount = input.required<number>();
  readonly searchedText = input<string>();
  readonly showSearchInput = input(false);
  readonly onClearAll = output();
  readonly onSearch = output<string>();
  readonly onClearSearch = output();
  readonly onPeriod = output<DateRange>();

  protected readonly isWeb = inject(PlatformService).isWeb;
  /**
   * Can be written like any signal, and null means that neither is open. What was written holds
   * until showSearchInput changes; then the start value is worked out anew.
   */
  protected readonly shown = linkedSignal<'period' | 'search' | null>(() =>
    this.showSearchInput() ? 'search' : null,
  );
  protected readonly periodFilter = new PeriodFilter([{ value: 'YEAR' }]);
}
