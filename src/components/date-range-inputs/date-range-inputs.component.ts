import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CalendarBlackIcon } from '@/icons/icons/calendar-black.icon';
import { type DateRange, formatDay } from '@/util/dates/days';

export type DatePosition = 'FROM' | 'TO';

/** The first and the last day of a range, each a button. */
@Component({
  selector: 'pm-date-range-inputs',
  imports: [CalendarBlackIcon, TranslatePipe],
  templateUrl: './date-range-inputs.component.html',
  styleUrl: './date-range-inputs.component.scss',
})
export class DateRangeInputsComponent {
  readonly dateRange = input.required<DateRange>();
  /** The highlighted one; whoever places the component moves it. */
  readonly inputActive = input<DatePosition | ''>('');
  readonly inputActiveChange = output<DatePosition>();
  readonly onClick = output<{ readonly position: DatePosition; readonly dateRange: DateRange }>();

  protected readonly boxes = [
    { position: 'FROM', end: 'from', label: 'common.start' },
    { position: 'TO', end: 'to', label: 'common.end' },
  ] as const;
  protected readonly formatDay = formatDay;

  protected tap(position: DatePosition): void {
    this.inputActiveChange.emit(position);
    this.onClick.emit({ position, dateRange: this.dateRange() });
  }
}
