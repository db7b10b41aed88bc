/*
 * Checks how the options for recurrence are worded and when a model is called unavailable for the
 * length of a period. Fixed models and short texts stand in for the real ones, and the start is
 * always 8 May 2024 at 09:00, so only the end varies.
 */
import { getOptionsRecurrence } from './recurrence-options';

const TEXTS: Readonly<Record<string, string>> = {
  'common.repeat_every_day': 'daily {0}-{1}',
  'common.every_week': 'weekly {0}-{1}',
  'common.from_day_each_month': 'days {0}-{1}',
  'common.every_of_month': 'week {0}, {1}',
  'common.every_day_of': '{1} {0}',
  'common.may': 'May',
  'common.unvailable': '(no)',
  'common.change_start_end_date_create_recurrence': 'Change for',
};

/**
 * The ids run from 0 to 6, and C, with id 2, is the only model disabled beforehand.
 */
const MODELS = ['A', 'B', 'C', 'D', 'E', 'F', 'G'].map((name, id) => ({
  id,
  name,
  startWeek: 'Wed',
  endWeek: 'Thu',
  disabled: name === 'C',
}));

const optionsUntil = (dtEnd: string) =>
  getOptionsRecurrence({ dtStart: '2024-05-08 09:00:00', dtEnd }, MODELS, (key) => TEXTS[key]);

describe('getOptionsRecurrence', () => {
  it('describes each model by its place', () => {
    // 8 May 2024 is the second Wednesday of its month, hence "week 2, Wed". The seventh model
    // matches no wording and falls back to the hint.
    expect(optionsUntil('2024-05-09 09:00:00').map(({ description }) => description)).toEqual([
      'daily Wed-Thu',
      'daily Wed-Thu',
      'weekly Wed-Thu',
      'days 8-9',
      'week 2, Wed',
      'May 8',
      'Change for g.',
    ]);
  });

  it.each([
    ['2024-05-09 09:00:00', ''],
    ['2024-05-09 09:01:00', 'AB'],
    ['2024-05-15 09:00:00', 'AB'],
    ['2024-05-15 10:00:00', 'ABC'],
    ['2024-06-08 09:00:00', 'ABCDE'],
    ['2026-06-08 09:00:00', 'ABCDEF'],
  ])('until %s calls "%s" unavailable, and leaves it to the server what can be chosen', (dtEnd, names) => {
    // The limits are exclusive: exactly a week, until the 15th at 09:00, still leaves C available,
    // and an hour more does not. One minute beyond a day is enough for A and B.
    const options = optionsUntil(dtEnd);
    expect(options.filter(({ title }) => title.endsWith('(no)'))).toMatchObject(
      [...names].map((name) => ({ name: `${name} (no)`, description: `Change for ${name.toLowerCase()}.` })),
    );
    // Stays at C for each end date, which shows that the wording does not touch the disabled flag.
    expect(options.filter(({ disabled }) => disabled).map(({ idOption }) => idOption)).toEqual([2]);
  });
});
