/*
 * Opens the filter dialogs and writes what they answer as one line of text. The choices of manuals
 * and spaces are kept in signals and handed back at the next opening, so that a dialog can start
 * from them. Where a dialog has a desktop variant, the platform decides which one opens. Both
 * kinds of period, dialog and embedded, end in `showPeriod`.
 */
import { Component, inject, signal } from '@angular/core';
import { FiltersPeriodComponent } from '@/components/filters/filters-period/filters-period.component';
import type { ChosenManuals } from '@/components/filters/manual-groups-filter/manual-groups-filter.component';
import type { ManualItem } from '@/components/filters/manual-filter/manual-filter.component';
import type { ChosenSpaces } from '@/util/filters/chosen-spaces';
import { PeriodFilter } from '@/util/dates/period-filter';
import { type DateRange, formatDay } from '@/util/dates/days';
import { NavigationService } from '@/util/navigation/navigation.service';
import type { DialogResult, PageParams } from '@/util/navigation/page-types';
import { PlatformService } from '@/util/platform/platform.service';

/** The filter dialogs as the pages open them, each with the choice that it made before. */
@Component({
  selector: 'workbench-filters',
  imports: [FiltersPeriodComponent],
  template: `
    <button type="button" class="pm-button" (click)="chooseManual()">Manual</button>
    <button type="button" class="pm-button" (click)="chooseManuals()">By month</button>
    <button type="button" class="pm-button" (click)="choosePeriod()">Period</button>
    <button type="button" class="pm-button" (click)="hasHomePeriods.set(true)">Period of the home</button>
    <button type="button" class="pm-button" (click)="chooseDashboardPeriod()">Dashboard period</button>
    <button type="button" class="pm-button" (click)="chooseSpaces()">Spaces</button>
    @if (hasHomePeriods()) {
      <pm-filters-period
        [params]="{ periodFilter }"
        [allPeriods]="true"
        (onChange)="showPeriod($event.period, $event.dateRange)"
      />
    }
    <output>{{ chosen() }}</output>
  `,
})
export class FiltersSection {
  private readonly navigation = inject(NavigationService);
  /**
   * Read once at creation, then used for each choice between a desktop dialog and its other form.
   */
  private readonly isWeb = inject(PlatformService).isWeb;

  /**
   * One signal for the single choice and one for the choice by month, so that neither dialog is
   * handed the other's answer.
   */
  private readonly manual = signal<ChosenManuals | ManualItem | null>(null);
  private readonly manuals = signal<ChosenManuals | ManualItem | null>(null);
  private readonly spaces = signal<readonly (ChosenSpaces | null)[]>([]);
  /**
   * Nothing here sets it back: once shown, the periods of the home stay.
   */
  protected readonly hasHomePeriods = signal(false);
  /**
   * One object for the dialog and for the embedded component, so both work on the same filter.
   */
  protected readonly periodFilter = new PeriodFilter();
  protected readonly chosen = signal('none');

  protected async chooseManual(): Promise<void> {
    const answer = await this.openManuals({ selected: this.manual() });
    // No answer or an empty list leaves the earlier choice alone. A list whose first entry is null
    // passes, clears the choice and shows "none".
    if (!answer?.selected?.length) return;
    const [manual] = answer.selected;
    this.manual.set(manual);
    this.chosen.set(manual?.title ?? 'none');
  }

  protected async chooseManuals(): Promise<void> {
    const answer = await this.openManuals({ selected: this.manuals(), group: true });
    if (!answer?.selected?.length) return;
    const [item] = answer.selected;
    this.manuals.set(item);
    // A choice by month is told from a single manual by the `grouping` in its `otherData`. The
    // check also narrows the type for `describe`; a single manual shows as "none" here.
    this.chosen.set(item && 'grouping' in item.otherData ? describe(item.otherData) : 'none');
  }

  private openManuals(params: PageParams<'ManualFilterModal'>): Promise<DialogResult<'ManualFilterModal'>> {
    // Both variants take the same parameters and give the same answer, so the types of one serve
    // for the two.
    return this.navigation.openDialog(this.isWeb ? 'ManualFilterDesktopModal' : 'ManualFilterModal', params);
  }

  protected async choosePeriod(): Promise<void> {
    const answer = await this.navigation.openDialog('FiltersPeriodModal', {
      periodFilter: this.periodFilter,
    });
    // Without an answer the text before stays.
    if (answer) this.showPeriod(answer.period, answer.dateRange);
  }

  protected async chooseDashboardPeriod(): Promise<void> {
    const answer = await this.navigation.openDialog(
      this.isWeb ? 'DashPeriodFilterDesktopModal' : 'DashPeriodFilterModal',
      {},
    );
    // The fallback to an empty list lets a dialog closed without an answer go through the same
    // line, with `item` undefined.
    const [item] = answer?.selected ?? [];
    if (item) this.showPeriod(item.title, item.otherData.dateRange);
  }

  protected async chooseSpaces(): Promise<void> {
    const answer = await this.navigation.openDialog(
      this.isWeb ? 'PhotosReportSpaceFilterDesktopModal' : 'PhotosReportSpaceFilterModal',
      { selected: this.spaces() },
    );
    if (!answer) return;
    // An answer without a selection counts as nothing chosen, unlike no answer at all, which has
    // returned above.
    this.spaces.set(answer.selected ?? []);
    // Title and number of spaces: items A with three spaces and B with one become "A 3, B 1".
    const texts = this.spaces().map((item) => `${item?.title} ${item?.otherData.selectedSpaces.length}`);
    // `||` and not `??`, since joining an empty list gives an empty string, not null.
    this.chosen.set(texts.join(', ') || 'none');
  }

  protected showPeriod(code: string, { from, to }: DateRange): void {
    // Trimmed because an empty code would leave a space in front of the days.
    this.chosen.set(`${code} ${formatDay(from)} - ${formatDay(to)}`.trim());
  }
}

/** "7, 3, 4 of março de 2026, janeiro de 2026" */
function describe({ idsSelected, grouping }: ChosenManuals['otherData']): string {
  // The ids come from the choice and the titles from its months, each in the order of its own
  // list; nothing says which id belongs to which month.
  return `${idsSelected.join(', ')} of ${grouping.map(({ title }) => title).join(', ')}`;
}
