import {
  afterRenderEffect,
  Component,
  computed,
  CUSTOM_ELEMENTS_SCHEMA,
  type ElementRef,
  linkedSignal,
  model,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import 'cally';
import type { Dayjs } from 'dayjs/esm';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { dayjs } from '@/util/dates/dates';
import { type DateRange, queryDay } from '@/util/dates/days';

/** A calendar on which a first and a last day are tapped, within the last 36 months. */
@Component({
  selector: 'pm-date-range',
  imports: [PMIcon, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: './date-range.component.html',
  styleUrl: './date-range.component.scss',
})
export class DateRangeComponent {
  readonly dateRange = model.required<DateRange>();
  /** Both days have been tapped. */
  readonly onChange = output<DateRange>();
  readonly onSelectStart = output();
  readonly onSelectEnd = output();

  private readonly calendar =
    viewChild.required<ElementRef<HTMLElementTagNameMap['calendar-range']>>('calendar');
  private readonly today = dayjs().startOf('day');
  private readonly earliest = this.today.subtract(36, 'months');
  protected readonly min = queryDay(this.earliest);
  protected readonly max = queryDay(this.today);
  protected readonly months = 'JAN FEV MAR ABR MAI JUN JUL AGO SET OUT NOV DEZ'.split(' ');

  protected readonly value = computed(
    () => `${queryDay(this.dateRange().from)}/${queryDay(this.dateRange().to)}`,
  );
  /** Its month is shown, and the keyboard starts from it. */
  protected readonly shownDay = linkedSignal(() => this.dateRange().to);
  protected readonly shownText = computed(() => queryDay(this.shownDay()));
  protected readonly choosesMonth = signal(false);
  private readonly page = computed(() => (this.choosesMonth() ? 'year' : 'month'));
  protected readonly hasPrevious = computed(() => this.shownDay().isAfter(this.earliest, this.page()));
  protected readonly hasNext = computed(() => this.shownDay().isBefore(this.today, this.page()));

  constructor() {
    // A range that comes from outside ends the one that was begun with a first tap.
    afterRenderEffect(() => {
      this.dateRange();
      this.calendar().nativeElement.tentative = '';
    });
  }

  protected turn(pages: 1 | -1): void {
    this.show(this.shownDay().add(pages, this.page()));
  }

  protected isOffered(month: number): boolean {
    const day = this.shownDay().month(month);
    return !day.isBefore(this.earliest, 'month') && !day.isAfter(this.today, 'month');
  }

  protected showMonth(month: number): void {
    this.show(this.shownDay().month(month));
    this.choosesMonth.set(false);
  }

  protected showText(day: string | undefined): void {
    this.show(dayjs(day));
  }

  protected choose(value: string): void {
    const [from, to] = value.split('/').map((day) => dayjs(day));
    this.dateRange.set({ from, to });
    this.onChange.emit({ from, to });
  }

  private show(day: Dayjs): void {
    const { earliest, today } = this;
    this.shownDay.set(day.isBefore(earliest) ? earliest : day.isAfter(today) ? today : day);
  }
}
