import dayjs, { type Dayjs } from 'dayjs';
import { LONGEST_RECURRING_PERIODS } from '../../../src/interfaces/manuals/recurrence-model.ts';
import { DATE_TIME } from '../dates.ts';
import type { Settings } from './manual.ts';

export interface Recurrence {
  readonly id: number;
  readonly name: string;
  /** The longest period that it can repeat. */
  readonly days: number;
  /** `first` is where the series began: in a short month, an edition may have had to start earlier. */
  readonly nextStart: (start: Dayjs, first: Dayjs) => Dayjs;
  /** Of a daily one, the first and the last day of the week on which it starts; Sunday is 0. */
  readonly weekdays?: readonly [first: number, last: number];
}

const KINDS: readonly [
  name: string,
  nextStart: Recurrence['nextStart'],
  weekdays?: Recurrence['weekdays'],
][] = [
  ['Diariamente', (start) => start.add(1, 'day'), [0, 6]],
  ['Nos dias úteis', (start) => (start.day() < 5 ? start.add(1, 'day') : start.day(8)), [1, 5]],
  ['Semanalmente', (start) => start.add(1, 'week')],
  ['Mensalmente, pelo dia do mês', (start, first) => sameDateAfter(start, 'month', first)],
  ['Mensalmente, pelo dia da semana', sameWeekdayNextMonth],
  ['Anualmente', (start, first) => sameDateAfter(start, 'year', first)],
];

/** The application tells them apart by their place. */
export const RECURRENCES: readonly Recurrence[] = KINDS.map(([name, nextStart, weekdays], place) => ({
  id: place + 1,
  name,
  days: LONGEST_RECURRING_PERIODS[place],
  nextStart,
  weekdays,
}));

export function canRepeat({ days }: Recurrence, { start, end }: Pick<Settings, 'start' | 'end'>): boolean {
  return dayjs(end).diff(start, 'day', true) <= days;
}

/** The settings of the edition that follows; null for a manual that is not repeated. */
export function nextEditionOf(settings: Settings): Settings | null {
  const recurrence = RECURRENCES.find(({ id }) => id === settings.recurrenceId);
  if (!recurrence) return null;
  const { start, seriesStart = start } = settings;
  const days = recurrence.nextStart(dayjs(start), dayjs(seriesStart)).diff(start, 'day');
  const later = (date: string) => dayjs(date).add(days, 'day').format(DATE_TIME);
  return {
    ...settings,
    seriesStart,
    start: later(start),
    end: later(settings.end),
    storeEnd: later(settings.storeEnd),
  };
}

/** The 31st stays the 31st; where the month lacks it, its last day takes its place. */
function sameDateAfter(start: Dayjs, unit: 'month' | 'year', first: Dayjs): Dayjs {
  const month = start.date(1).add(1, unit);
  return month.date(Math.min(first.date(), month.daysInMonth()));
}

/** The second Tuesday stays the second Tuesday; a fifth that the month lacks becomes its last. */
function sameWeekdayNextMonth(start: Dayjs, first: Dayjs): Dayjs {
  const month = start.date(1).add(1, 'month');
  const date = 1 + ((start.day() - month.day() + 7) % 7) + 7 * Math.floor((first.date() - 1) / 7);
  return month.date(date > month.daysInMonth() ? date - 7 : date);
}
