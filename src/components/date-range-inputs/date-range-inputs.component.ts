/*
 * Shows the two ends of a range as buttons and reports which one is tapped. It changes neither the
 * range nor the highlight; the parent does so through the inputs.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { type DateRange, formatDay } from '@/util/dates/days';
import { DateFieldComponent } from '../date-field/date-field.component';

export type DatePosition = 'FROM' | 'TO';

/** The first and the last day of a range, each a button. */
@Component({
  selector: 'pm-date-range-inputs',
  imports: [DateFieldComponent, TranslatePipe],
  templateUrl: './date-range-inputs.component.html',
  styles: ':host { display: grid; grid-template-columns: 1fr 1fr; gap: var(--pm-space-3) }',
})
export class DateRangeInputsComponent {
  readonly dateRange = input.required<DateRange>();
  /** The highlighted one; whoever places the component moves it. */
  readonly inputActive = input<DatePosition | ''>('');
  /**
   * The name is `inputActive` plus `Change`, which lets a parent bind both as `[(inputActive)]`.
   */
  readonly inputActiveChange = output<DatePosition>();
  readonly onClick = output<{ readonly position: DatePosition; readonly dateRange: DateRange }>();

  protected readonly boxes = [
    { position: 'FROM', end: 'from', label: 'common.start' },
    { position: 'TO', end: 'to', label: 'common.end' },
  ] as const;
  protected readonly formatDay = formatDay;

  /**
   * The position goes out first, so a parent that binds the highlight has moved it by the time
   * `onClick` arrives.
   */
  protected tap(position: DatePosition): void {
    this.inputActiveChange.emit(position);
    this.onClick.emit({ position, dateRange: this.dateRange() });
  }
}
