import { Component, effect, input, linkedSignal, output, signal, untracked } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AccordionComponent } from '@/components/accordion/accordion.component';
import {
  type DatePosition,
  DateRangeInputsComponent,
} from '@/components/date-range-inputs/date-range-inputs.component';
import { DateRangeComponent } from '@/components/date-range/date-range.component';
import { PeriodSelectorComponent } from '@/components/period-selector/period-selector.component';
import type { PeriodFilter } from '@/util/dates/period-filter';
import { dayjs } from '@/util/dates/dates';
import { type DateRange, type PeriodCode, periodOf, periodUntilToday } from '@/util/dates/days';

interface ShownPeriod {
  readonly dateRange: DateRange;
  /** The chip of these days; empty when they have none. */
  readonly period: PeriodCode | '';
}

export interface PeriodSelection extends ShownPeriod {
  readonly periodFilter: PeriodFilter;
}

/** Whether the calendar is there. It is false while it closes, and null when it is gone. */
export type CalendarState = boolean | null;

/** A period is chosen by a tap on a chip, or as two days on the calendar. */
@Component({
  selector: 'pm-filters-period',
  imports: [
    AccordionComponent,
    DateRangeComponent,
    DateRangeInputsComponent,
    PeriodSelectorComponent,
    TranslatePipe,
  ],
  templateUrl: './filters-period.component.html',
  styles: 'pm-date-range { margin: var(--pm-space-3) auto 0; }',
})
export class FiltersPeriodComponent {
  /** The choice is changed in place, and read again only from a new record. */
  readonly params = input.required<{ readonly periodFilter: PeriodFilter }>();
  readonly showCalendar = input<CalendarState>(null);
  /** Offers the fortnight and the quarter too. */
  readonly allPeriods = input(false);
  readonly onChange = output<PeriodSelection>();
  readonly onToggleCalendar = output<CalendarState>();

  protected readonly shown = linkedSignal(() => {
    const { periodFilter } = this.params();
    return untracked(() => read(periodFilter));
  });
  protected readonly calendar = linkedSignal(() => this.showCalendar());
  protected readonly activeBox = signal<DatePosition | ''>('');

  constructor() {
    effect((onCleanup) => {
      if (this.calendar() !== false) return;
      const closing = setTimeout(() => this.toggleCalendar(null), 500);
      onCleanup(() => clearTimeout(closing));
    });
  }

  protected choosePeriod(period: PeriodCode): void {
    this.choose(period, { period, dateRange: periodUntilToday(period) });
  }

  protected chooseDays(dateRange: DateRange): void {
    this.choose(dateRange, { period: periodOf(dateRange), dateRange });
  }

  protected tapBox(box: DatePosition): void {
    const isSecondTap = box === this.activeBox();
    this.activeBox.set(isSecondTap ? '' : box);
    this.toggleCalendar(!isSecondTap);
  }

  private choose(choice: DateRange | PeriodCode, shown: ShownPeriod): void {
    const { periodFilter } = this.params();
    periodFilter.choose(choice);
    this.shown.set(shown);
    this.onChange.emit({ periodFilter, ...shown });
  }

  private toggleCalendar(state: CalendarState): void {
    this.calendar.set(state);
    this.onToggleCalendar.emit(state);
  }
}

function read(periodFilter: PeriodFilter): ShownPeriod {
  const [{ value, options }] = periodFilter.getSelectedOptionsValues();
  return {
    dateRange: { from: dayjs(options.start), to: dayjs(options.end) },
    period: value === 'CUSTOM' ? '' : value,
  };
}
