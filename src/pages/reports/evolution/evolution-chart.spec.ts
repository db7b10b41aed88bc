/*
 * Gives evolutionChart two series with no date in common, the later one first: the labels must
 * still come out as 01, 02, 03, and each series must hold null where it has no ratio.
 */
import { evolutionChart } from './evolution-chart';

it('draws each ratio over its own date, also where a series has none for some', () => {
  const chart = evolutionChart(
    [
      { name: 'Centro', data: [{ date: '2026-02', ratio: 40 }] },
      {
        name: 'Savassi',
        data: [
          { date: '2026-01', ratio: 70 },
          { date: '2026-03', ratio: 75.5 },
        ],
      },
    ],
    (date) => date.slice(-2),
  );
  expect(chart.labels).toEqual(['01', '02', '03']);
  expect(chart.series.map(({ values }) => values)).toEqual([
    [null, 40, null],
    [70, null, 75.5],
  ]);
});
