import type { ChartSpec } from '@/components/chart/chart-spec';
import type { EvolutionSeries } from '@/interfaces/dashboard/evolution-report';

/** Lines over the dates of all series. Where one has no ratio, its line goes on to the next that it has. */
export function evolutionChart(
  series: readonly EvolutionSeries[],
  textOf: (date: string) => string,
  legend?: ChartSpec['legend'],
): ChartSpec {
  const dates = [...new Set(series.flatMap(({ data }) => data.map(({ date }) => date)))].sort();
  return {
    kind: 'lines',
    labels: dates.map(textOf),
    series: series.map(({ name, data }) => {
      const ratios = new Map(data.map(({ date, ratio }) => [date, ratio]));
      return { name, values: dates.map((date) => ratios.get(date) ?? null) };
    }),
    axis: { unit: '%', max: 100, step: 20 },
    legend,
  };
}
