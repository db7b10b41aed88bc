/*
 * Turns the recurrence models and a chosen period into select options, each with a title and a
 * sentence that says when the manual would repeat. A model's position in the list, not its id,
 * picks both its sentence and its longest period, so the order of `models` must match the two
 * tables used here.
 */
import { LONGEST_RECURRING_PERIODS, type RecurrenceModel } from '@/interfaces/manuals/recurrence-model';
import type { Option } from '@/interfaces/option';
import { dayjs } from '@/util/dates/dates';
import type { PeriodDates } from '../period/period-rules';

const MONTHS = [
  'common.january',
  'common.february',
  'common.march',
  'common.april',
  'common.may',
  'common.june',
  'common.july',
  'common.august',
  'common.september',
  'common.october',
  'common.november',
  'common.december',
];

/**
 * Describes each model for a period; `text` looks a key up. A model for which the period is too long says so, but
 * only the server decides whether it can be chosen.
 */
export function getOptionsRecurrence(
  { dtStart, dtEnd }: Omit<PeriodDates, 'dtStoreEnd'>,
  models: readonly RecurrenceModel[],
  text: (key: string) => string,
): Option[] {
  const [start, end] = [dayjs(dtStart), dayjs(dtEnd)];
  // The third argument keeps the fraction: a period of 36 hours counts as 1.5 days, not 1.
  const days = end.diff(start, 'days', true);
  const filled = (key: string, first: number | string, second: number | string) =>
    text(key).replace('{0}', String(first)).replace('{1}', String(second));

  return models.map(({ id, name, startWeek, endWeek, disabled }, place) => {
    const daily = filled('common.repeat_every_day', startWeek, endWeek);
    // By position: the first two models share the daily sentence, and a seventh would find none
    // and get the advice instead. For a start on the 15th, the fifth gets Math.ceil(15 / 7) = 3,
    // the third such weekday of its month.
    const described = [
      daily,
      daily,
      filled('common.every_week', startWeek, endWeek),
      filled('common.from_day_each_month', start.date(), end.date()),
      filled('common.every_of_month', Math.ceil(start.date() / 7), startWeek),
      filled('common.every_day_of', start.date(), text(MONTHS[start.month()])),
    ].at(place);
    // A position without a limit falls back to Infinity and so is never too long.
    const isTooLong = days > (LONGEST_RECURRING_PERIODS.at(place) ?? Infinity);
    const title = isTooLong ? `${name} ${text('common.unvailable')}` : name;
    const advice = `${text('common.change_start_end_date_create_recurrence')} ${name.toLowerCase()}.`;
    const description = described && !isTooLong ? described : advice;
    return { idOption: id, name: title, title, description, disabled };
  });
}
