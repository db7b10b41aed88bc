import { NgComponentOutlet } from '@angular/common';
import { Component, computed, inject, input, output, type Type } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FiltersEnum } from '@/Enums/filters.enum';
import { CalendarIcon } from '@/icons/icons/calendar.icon';
import { DownIcon } from '@/icons/icons/down.icon';
import { FilterBtnIcon } from '@/icons/icons/filter-btn.icon';
import { StatusTagIcon } from '@/icons/icons/status-tag.icon';
import type { DashFilterValues } from '@/providers/dashboard/dashboard-filters.service';
import { offeredParts, periodText, type ReportFilterOptions } from '@/util/dashboard/report-filter';
import { ReportPeriodService } from '@/util/dashboard/report-period.service';
import { Action } from '@/util/failure/action';
import { Lifetime } from '@/util/lifetime/lifetime';
import { NavigationService } from '@/util/navigation/navigation.service';

interface Tag {
  readonly when: boolean;
  readonly icon?: Type<unknown>;
  /** What is chosen. */
  readonly text: string | null;
  /** Shown until something is. */
  readonly name: string;
  readonly open: () => unknown;
}

/** The parts of the store report's filter in a row. Each opens its picker, which keeps the choice on the device. */
@Component({
  selector: 'pm-dash-tags-filters',
  imports: [DownIcon, NgComponentOutlet, TranslatePipe],
  templateUrl: './dash-tags-filter.component.html',
  styleUrls: ['../../scrolling-row.scss', './dash-tags-filter.component.scss'],
  host: { role: 'group' },
})
export class DashTagsFilterComponent {
  readonly filters = input<DashFilterValues>();
  readonly options = input<ReportFilterOptions>();
  /** For a page that shows one type only, whatever is chosen elsewhere. */
  readonly fixType = input<{ readonly value: string; readonly description: string }>();
  /** A picker has closed, so the filter may have changed. */
  readonly changeFilters = output<FiltersEnum>();

  private readonly navigation = inject(NavigationService);
  private readonly period = inject(ReportPeriodService);
  private readonly lifetime = new Lifetime();

  /** A second tap would get no picker, and count as the first one's end. */
  protected readonly picking = new Action();
  protected readonly tags = computed(() => {
    const filters = this.filters();
    const offered = offeredParts(filters, this.options());
    const tags: readonly Tag[] = [
      {
        when: offered.type,
        icon: FilterBtnIcon,
        text: this.fixType()?.description ?? listText(filters?.TYPES),
        name: 'dashboard.types',
        open: () => this.openModalFilterType(),
      },
      {
        when: offered.manual,
        text: listText(filters?.MANUALS),
        name: 'common.choose_manual',
        open: () => this.openModalFilterManual(),
      },
      {
        when: offered.category,
        icon: StatusTagIcon,
        text: listText(filters?.CATEGORIES),
        name: 'common.categories',
        open: () => this.openModalFilterCategory(),
      },
      {
        when: offered.period,
        icon: CalendarIcon,
        text: periodText(filters),
        name: 'common.period',
        open: () => this.openModalFilterPeriod(),
      },
    ];
    return tags.filter(({ when }) => when);
  });

  private async openModalFilterType(): Promise<void> {
    if (this.fixType()) return;
    await this.navigation.openDialog('DashboardTypeFilterModal');
    this.report(FiltersEnum.TYPE);
  }

  private async openModalFilterManual(): Promise<void> {
    await this.navigation.openDialog('DashboardManualFilterModal');
    this.report(FiltersEnum.MANUAL);
  }

  private async openModalFilterCategory(): Promise<void> {
    await this.navigation.openDialog('DashboardCategoryFiltersModal');
    this.report(FiltersEnum.CATEGORY);
  }

  private async openModalFilterPeriod(): Promise<void> {
    if (await this.period.choose()) this.report(FiltersEnum.PERIOD);
  }

  /** A dialog also closes because its page does. */
  private report(changed: FiltersEnum): void {
    if (!this.lifetime.hasEnded) this.changeFilters.emit(changed);
  }
}

/** The first choice, and how many there are besides. */
function listText(choices: DashFilterValues['TYPES'] | undefined): string | null {
  if (!choices?.length) return null;
  const [first, ...others] = choices;
  return others.length ? `${first.description} +${others.length}` : first.description;
}
