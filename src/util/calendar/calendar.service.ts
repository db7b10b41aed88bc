import { inject, Injectable } from '@angular/core';
import type { ConfigType } from 'dayjs/esm';
import { dayjs } from '@/util/dates/dates';
import { type DateRange, queryDay } from '@/util/dates/days';
import { NavigationService } from '@/util/navigation/navigation.service';

/** Days are given as the server's texts, with or without a time, or as dates. */
interface CalendarOptions<Selected> {
  readonly selected?: Selected | null;
  readonly earliest?: ConfigType;
  readonly latest?: ConfigType;
  /** For a page whose names of months follow the user's language. */
  readonly locale?: string;
}

interface Days<Day> {
  readonly from: Day;
  readonly to: Day;
}

/** Asks the user for days, which come as "2026-03-05"; nothing when the calendar is closed without a choice. */
@Injectable({ providedIn: 'root' })
export class CalendarService {
  private readonly navigation = inject(NavigationService);

  async chooseDay({ selected, ...rest }: CalendarOptions<ConfigType> = {}): Promise<string | undefined> {
    const days = await this.open('day', { ...rest, selected: { from: selected, to: selected } });
    return days && queryDay(days.from);
  }

  async chooseRange(options: CalendarOptions<Days<ConfigType>> = {}): Promise<Days<string> | undefined> {
    const days = await this.open('range', options);
    return days && { from: queryDay(days.from), to: queryDay(days.to) };
  }

  /** As "2026-03". */
  async chooseMonth({ selected, ...rest }: CalendarOptions<ConfigType> = {}): Promise<string | undefined> {
    const days = await this.open('month', { ...rest, selected: { from: selected, to: selected } });
    return days?.from.format('YYYY-MM');
  }

  private open(
    mode: 'day' | 'range' | 'month',
    { selected, earliest, latest, locale = 'pt-br' }: CalendarOptions<Days<ConfigType>>,
  ): Promise<DateRange | undefined> {
    const read = (day: ConfigType) => (day ? dayjs(day).startOf('day') : undefined);
    const [from, to] = [read(selected?.from), read(selected?.to)];
    return this.navigation.openDialog(
      'CalendarModal',
      { mode, selected: from && to && { from, to }, earliest: read(earliest), latest: read(latest), locale },
      { backdropDismiss: false },
    );
  }
}
