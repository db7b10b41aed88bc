import { Component, model, output } from '@angular/core';
import { CalendarComponent } from '@/components/calendar/calendar.component';
import { dayjs } from '@/util/dates/dates';
import type { DateRange } from '@/util/dates/days';

/** A calendar on which a first and a last day are tapped, within the last 36 months. They may be the same. */
@Component({
  selector: 'pm-date-range',
  imports: [CalendarComponent],
  template: `
    <pm-calendar
      mode="range"
      [value]="dateRange()"
      [earliest]="earliest"
      [latest]="today"
      (onStart)="onSelectStart.emit()"
      (onChoose)="choose($event)"
    />
  `,
  styles: ':host { display: block; max-width: 360px; }',
})
export class DateRangeComponent {
  readonly dateRange = model.required<DateRange>();
  /** Both days have been tapped. */
  readonly onChange = output<DateRange>();
  readonly onSelectStart = output();
  readonly onSelectEnd = output();

  protected readonly today = dayjs().startOf('day');
  protected readonly earliest = this.today.subtract(36, 'months');

  protected choose(range: DateRange): void {
    this.onSelectEnd.emit();
    this.dateRange.set(range);
    this.onChange.emit(range);
  }
}
