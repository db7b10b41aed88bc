/*
 * Holds fixed figures for the tiles, bars, cards and charts of the template. The chart specs lie
 * in a constant outside the class and are exposed as pairs of name and spec, while the smaller
 * cards have a field each. The doughnut is the exception: it is computed from a signal, so its
 * values follow isLate. Percentages are written out beside the counts they belong to, so a changed
 * count needs its percentage worked out again.
 */
import { Component, computed, signal } from '@angular/core';
import { ChartCardComponent } from '@/components/chart-card/chart-card.component';
import type { ChartSpec } from '@/components/chart/chart-spec';
import { ChartComponent } from '@/components/chart/chart.component';
import { type BarGraphData, BarGraphComponent } from '@/components/dashboard/bar-graph/bar-graph.component';
import { barLabel } from '@/components/dashboard/bar-graph/bar-label';
import {
  type DonutCardData,
  DonutGraphCardComponent,
} from '@/components/dashboard/donut-graph-card/donut-graph-card.component';
import {
  FractionGraphCardComponent,
  type FractionGraphData,
} from '@/components/dashboard/fraction-graph-card/fraction-graph-card.component';
import { FigureTileComponent } from '@/components/figure-tile/figure-tile.component';
import { ProgressBarComponent, type ProgressPiece } from '@/components/progress-bar/progress-bar.component';

/**
 * Labels both Comparison and Evolution. Evolution also derives its times from the positions here,
 * counting from October 2025, so a month put in front or left out would set labels and times
 * apart.
 */
const MONTHS = ['out/25', 'nov/25', 'dez/25', 'jan/26', 'fev/26', 'mar/26'];

/**
 * The values of a series stand in the order of the labels. In "Quality by space" the three series
 * add up to 100 for a space, as 55.5 + 24.5 + 20 for the second. Progress in Deliveries is the
 * running total over 96 deliveries: 12 / 96 gives 12.5, then 43 / 96 gives 44.79. The null keeps
 * the place of a month without a figure. Date.UTC counts months from 0 and carries into the next
 * year: 9 is October 2025, 9 + 3 is January 2026.
 */
const CHARTS: Readonly<Record<string, ChartSpec>> = {
  Reasons: {
    kind: 'bars',
    labels: ['Falta de produto no estoque da loja', 'Foto desfocada', 'Cartaz fora do padrão'],
    series: [{ name: 'Motivo', values: [48, 21, 6], color: 'attention' }],
    valuesOnBars: true,
  },
  'Quality by space': {
    kind: 'bars',
    labels: ['Vitrine', 'Mesa central', 'Caixa'],
    series: [
      { name: 'Aprovadas', values: [72, 55.5, 90], color: 'success' },
      { name: 'Reprovadas', values: [18, 24.5, 2], color: 'danger' },
      { name: 'Não se aplica', values: [10, 20, 8], color: '#939dab' },
    ],
    axis: { unit: '%', max: 100, step: 25 },
    valuesOnBars: true,
    legend: 'names',
  },
  Deliveries: {
    kind: 'columns',
    labels: ['02/03', '03/03', '04/03', '05/03', '06/03'],
    series: [
      { name: 'Entregas', values: [12, 31, 26, 18, 9], color: 'success' },
      {
        name: 'Progresso',
        values: [12.5, 44.79, 71.88, 90.63, 100],
        color: 'special',
        ownAxis: { title: 'Progresso das entregas', unit: '%', max: 100, step: 25 },
      },
    ],
    axis: { title: 'Entregas no dia', step: 10 },
  },
  Comparison: {
    kind: 'lines',
    labels: MONTHS,
    series: [
      { name: 'Sul', values: [61, 68, 66, 79, 84, 91.5] },
      { name: 'Sudeste', values: [74, 70, 78, 72, 69, 76] },
      { name: 'Nordeste', values: [42, 51, null, 58, 64, 60] },
    ],
    axis: { unit: '%', max: 100, step: 20 },
    legend: 'trends',
  },
  Evolution: {
    kind: 'areas',
    labels: MONTHS,
    times: MONTHS.map((_month, at) => Date.UTC(2025, 9 + at)),
    series: [
      { name: 'Todas as categorias', values: [52, 68, 61, 80, 77, 100] },
      { name: 'Vitrine', values: [70, 64, 81, 72, 90, 86], removable: true },
    ],
    axis: { unit: '%', max: 100, step: 25 },
    legend: 'names',
  },
};

/** Tiles, bars and every kind of chart. */
@Component({
  selector: 'workbench-figures',
  imports: [
    BarGraphComponent,
    ChartCardComponent,
    ChartComponent,
    DonutGraphCardComponent,
    FigureTileComponent,
    FractionGraphCardComponent,
    ProgressBarComponent,
  ],
  templateUrl: './figures.sample.html',
  styleUrl: './figures.sample.scss',
})
export class FiguresSample {
  /**
   * Object.entries keeps the order in which the names are written in CHARTS, so moving an entry
   * there moves it here.
   */
  protected readonly charts = Object.entries(CHARTS);
  protected readonly isLate = signal(false);
  /**
   * Counts, not shares: together they make 155. The doughnut repeats the same three numbers while
   * isLate is false.
   */
  protected readonly pieces: readonly ProgressPiece[] = [
    { value: 96, tone: 'success' },
    { value: 41, tone: 'warning' },
    { value: 18, tone: 'danger' },
  ];
  protected readonly ring: DonutCardData = { title: 'Qualidade', percentage: 87, activateAnimations: true };
  /**
   * The percentage is not derived from the other two numbers: 6 of 48 is 12.5.
   */
  protected readonly fraction: FractionGraphData = {
    title: 'Retrabalho',
    fraction: 6,
    total: 48,
    fractionTitle: 'devolvidas',
    totalTitle: 'tarefas',
    percentage: 12.5,
    color: 'red',
    activateAnimations: true,
  };
  /**
   * The "(12/48)" in the last label and its percentage of 25 are written separately and have to
   * agree.
   */
  protected readonly bars: readonly BarGraphData[] = [
    { title: 'Vitrine', percentage: 91, progress: true, activateAnimations: true },
    { description: barLabel('Mesa central'), percentage: 50, progress: false, activateAnimations: true },
    {
      description: barLabel('Cartaz fora do padrão da campanha, dobrado ou rasgado', '(12/48)'),
      percentage: 25,
      progress: true,
      colorDefault: true,
      activateAnimations: true,
    },
  ];
  /**
   * Labels, values and colours are matched by position, so a new slice needs an entry in all
   * three, and in both lists of values.
   */
  protected readonly summary = computed<ChartSpec>(() => ({
    kind: 'doughnut',
    labels: ['Aprovadas', 'Aguardando', 'Reprovadas'],
    series: [
      {
        name: 'Lojas',
        values: this.isLate() ? [4, 9, 5] : [96, 41, 18],
        color: ['success', 'warning', 'danger'],
      },
    ],
    legend: 'values',
  }));
}
