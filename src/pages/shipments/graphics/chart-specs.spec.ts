/*
 * Checks the specs that the dashboard's charts are drawn from, without drawing any: the running
 * share, the tooltip, counts that come as texts, and the cut and colours of the reasons.
 */
import { isEmpty } from '@/components/chart/chart-spec';
import { problemsChart, reasonsChart, scheduleChart } from './chart-specs';

/**
 * Each count becomes a day of its own, from 01/03 on, so the third one stands at 03/03.
 */
const schedule = (...counts: (number | string)[]) =>
  scheduleChart(counts.map((delivered, day) => ({ date: `0${day + 1}/03`, delivered })));

it('draws the share delivered until each day, and tells a day in one line', () => {
  const { series, tooltip } = schedule(10, 0, '30', 60);
  expect(series.map(({ values }) => values)).toEqual([
    [10, 0, 30, 60],
    [10, 10, 40, 100],
  ]);
  const lines = series.map(({ name, values }) =>
    tooltip?.({ name, label: '03/03', value: values[2]!, index: 2, locale: 'pt-br' }),
  );
  // By the third day 10 + 0 + 30 = 40 of 100 are delivered, hence 40,00% beside that day's own 30.
  expect(lines).toEqual(['03/03: 30 (40,00%)', '']);
});

it('has no progress before the first delivery', () => {
  expect(schedule(0, 0).series[1].values).toEqual([0, 0]);
});

it('reads counts that come as texts', () => {
  expect(isEmpty(problemsChart({ defective: '0', absent: '0', notReceived: '0' }))).toBe(true);
  expect(problemsChart({ defective: '2', absent: 0, notReceived: '11' }).series[0].values).toEqual([
    2, 0, 11,
  ]);
});

it.each([
  ['store', ['danger', 'attention', 'neutral-text']],
  ['supplier', 'info-text'],
] as const)('draws the first three reasons of the %s in its colours', (side, color) => {
  // The quantities are out of order on purpose: 1, 5, 2 shows that the list is cut after three and
  // not sorted.
  const reasons = [1, 5, 2, 9, 4].map((quantity) => ({ reason: `Motivo ${quantity}`, quantity }));
  expect(reasonsChart(reasons, side).series).toMatchObject([{ values: [1, 5, 2], color }]);
});
