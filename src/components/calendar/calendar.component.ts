import {
  Component,
  computed,
  CUSTOM_ELEMENTS_SCHEMA,
  inject,
  input,
  linkedSignal,
  output,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import 'cally';
import type { ConfigType, Dayjs } from 'dayjs/esm';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { dayjs } from '@/util/dates/dates';
import { type DateRange, queryDay } from '@/util/dates/days';
import { HelpersService } from '@/util/helpers/helpers.service';

export type CalendarMode = 'day' | 'range' | 'month';

/** A calendar on which a day, a first and a last day, or a month is tapped. Each choice is a range of days. */
@Component({
  selector: 'pm-calendar',
  imports: [PMIcon, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: './calendar.component.html',
  styleUrl: './calendar.component.scss',
})
export class CalendarComponent {
  readonly mode = input.required<CalendarMode>();
  readonly value = input<DateRange>();
  readonly earliest = input<Dayjs>();
  readonly latest = input<Dayjs>();
  /** Of the names of months and days, which by default are Portuguese for every user. */
  readonly locale = input('pt-br');
  readonly onChoose = output<DateRange>();
  /** The first day of a range has been tapped. */
  readonly onStart = output<Dayjs>();

  private readonly helpers = inject(HelpersService);
  protected readonly today = dayjs();
  protected readonly months = computed(() => this.helpers.getMonthNames(this.locale()));
  /** A range that comes from outside ends the one that was begun here. */
  protected readonly firstDay = linkedSignal({ source: this.value, computation: () => '' });
  /** Its month is shown, and the keyboard starts from it. */
  protected readonly shownDay = linkedSignal(() => this.withinBounds(this.value()?.to ?? this.today));
  protected readonly choosesMonth = linkedSignal(() => this.mode() === 'month');
  private readonly page = computed(() => (this.choosesMonth() ? 'year' : 'month'));
  protected readonly hasPrevious = computed(() => !this.earliest()?.isSame(this.shownDay(), this.page()));
  protected readonly hasNext = computed(() => !this.latest()?.isSame(this.shownDay(), this.page()));
  protected readonly heading = computed(() => {
    const day = this.shownDay();
    return this.choosesMonth() ? day.year() : `${this.months()[day.month()]} ${day.year()}`;
  });

  protected text(day: Dayjs | undefined): string {
    return day ? queryDay(day) : '';
  }

  protected turn(pages: 1 | -1): void {
    this.show(this.shownDay().add(pages, this.page()));
  }

  protected show(day: ConfigType): void {
    this.shownDay.set(this.withinBounds(dayjs(day)));
  }

  protected isOffered(month: number): boolean {
    const day = this.shownDay().month(month);
    return this.withinBounds(day).isSame(day, 'month');
  }

  protected isMarked(month: number): boolean {
    const marked = this.mode() === 'month' ? this.value()?.from : this.shownDay();
    return !!marked?.isSame(this.shownDay().month(month), 'month');
  }

  protected chooseMonth(month: number): void {
    const day = this.shownDay().month(month);
    this.show(day);
    if (this.mode() === 'month') this.onChoose.emit({ from: day.startOf('month'), to: day.endOf('month') });
    else this.choosesMonth.set(false);
  }

  protected start(event: Event): void {
    // Cally gives the day as its midnight in universal time.
    const day = (event as CustomEvent<Date>).detail.toISOString().slice(0, 10);
    this.firstDay.set(day);
    this.onStart.emit(dayjs(day));
  }

  protected choose(value: string): void {
    const [from, to = from] = value.split('/').map((day) => dayjs(day));
    this.firstDay.set('');
    this.onChoose.emit({ from, to });
  }

  private withinBounds(day: Dayjs): Dayjs {
    const [earliest, latest] = [this.earliest(), this.latest()];
    return earliest?.isAfter(day) ? earliest : latest?.isBefore(day) ? latest : day;
  }
}
