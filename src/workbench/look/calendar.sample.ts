/*
 * Three date fields that ask the calendar service and keep its answers in signals. The period
 * comes first, as it sets the limits for the day; the month stands by itself. Each dialog gets the
 * present choice, and one closed without an answer leaves it unchanged.
 */
import { Component, inject, signal } from '@angular/core';
import { DateFieldComponent } from '@/components/date-field/date-field.component';
import { CalendarService } from '@/util/calendar/calendar.service';
import { dayjs } from '@/util/dates/dates';

/** A period from today on, a day within it, and a month up to the present one. */
@Component({
  selector: 'workbench-calendar',
  imports: [DateFieldComponent],
  template: `
    <button pm-date-field [text]="period() && period()?.from + ' / ' + period()?.to" (click)="choosePeriod()">
      Period
    </button>
    <button pm-date-field [text]="day()" (click)="chooseDay()">Day within it</button>
    <button pm-date-field [text]="month()" (click)="chooseMonth()">Month</button>
  `,
  styles: ':host { display: grid; gap: var(--pm-space-3); max-width: 320px }',
})
export class CalendarSample {
  private readonly calendar = inject(CalendarService);

  protected readonly period = signal<{ from: string; to: string } | undefined>(undefined);
  protected readonly day = signal('');
  protected readonly month = signal('');

  protected async choosePeriod(): Promise<void> {
    // Today is worked out at each press, so a page left open overnight does not offer yesterday.
    const period = await this.calendar.chooseRange({ selected: this.period(), earliest: dayjs() });
    if (period) this.period.set(period);
  }

  protected async chooseDay(): Promise<void> {
    // Before a period is chosen both ends are undefined, and the day is asked for without limits.
    const { from, to } = this.period() ?? {};
    const day = await this.calendar.chooseDay({ selected: this.day(), earliest: from, latest: to });
    if (day) this.day.set(day);
  }

  protected async chooseMonth(): Promise<void> {
    // The limit lies at the other end here: nothing later than now. This call alone sets a locale
    // of its own.
    const month = await this.calendar.chooseMonth({ selected: this.month(), latest: dayjs(), locale: 'en' });
    if (month) this.month.set(month);
  }
}
