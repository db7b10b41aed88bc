// The only file that knows the chart library; the component loads it with the first chart.
import {
  ArcElement,
  BarController,
  BarElement,
  CategoryScale,
  Chart,
  type ChartDataset,
  type ChartOptions,
  type ChartType,
  DoughnutController,
  Filler,
  LinearScale,
  LineController,
  LineElement,
  type Plugin,
  PointElement,
  type Scale,
  type ScriptableContext,
  Tooltip,
  type TooltipItem,
  type TooltipModel,
  type TooltipPositionerFunction,
} from 'chart.js';
import { color } from 'chart.js/helpers';
import { breakLabel } from './break-label';
import { type ChartAxis, type ChartSeries, type ChartSpec, colorAt, figure } from './chart-spec';

/**
 * Makes 'cursor' a tooltip position that TypeScript accepts; the function behind it is registered
 * below, and `tooltip()` needs both.
 */
declare module 'chart.js' {
  interface TooltipPositionerMap {
    cursor: TooltipPositionerFunction<ChartType>;
  }
}

// Chart.js draws just the parts that are registered: a chart whose controller or scale is missing
// here throws when it is created, and without `Filler` areas stay unfilled.
Chart.register(ArcElement, BarElement, LineElement, PointElement, Filler, Tooltip);
Chart.register(BarController, DoughnutController, LineController, CategoryScale, LinearScale);
Tooltip.positioners.cursor = (_elements, pointer) => pointer;

type Drawn = 'bar' | 'line' | 'doughnut';

/** The values that the pointer is nearest to, and where they are drawn. */
export interface HoveredPoint {
  readonly index: number;
  readonly x: number;
  readonly y: number;
  /** The point lies in the right half of the chart. */
  readonly isBeyondMiddle: boolean;
}

/**
 * Bars and columns are one type to Chart.js; `grid()` lays bars on their side with `indexAxis`.
 */
const TYPES = { doughnut: 'doughnut', bars: 'bar', columns: 'bar', lines: 'line', areas: 'line' } as const;
/** The labels of bars take up to this share of the width, at about so many pixels for a sign. */
const LABELS = { share: 0.42, sign: 6.6 };

/** One chart on one canvas, in the theme's colours and type. */
export class ChartDrawing {
  /**
   * The declaration is live, so figures written on bars take the current theme at each drawing,
   * while colours resolved into datasets and options stay as they were at construction.
   */
  private readonly style: CSSStyleDeclaration;
  private readonly chart: Chart<Drawn, (number | null)[], string | number>;

  constructor(
    canvas: HTMLCanvasElement,
    private readonly spec: ChartSpec,
    private readonly locale: string,
    private readonly hover: (point: HoveredPoint | null) => void,
  ) {
    // Has to come first: `resolve` reads it, and the defaults, `dataset()` and `options()` all
    // call `resolve`.
    this.style = getComputedStyle(document.documentElement);
    // These defaults are shared by every chart of the page and must be set before the chart is
    // created.
    Chart.defaults.font.family = this.resolve('var(--pm-font)');
    Chart.defaults.color = this.resolve('var(--pm-text-muted)');
    // With `times` the labels are numbers, from which the linear x axis takes each value's place;
    // the names shown still come from `spec.labels`.
    this.chart = new Chart<Drawn, (number | null)[], string | number>(canvas, {
      type: TYPES[spec.kind],
      data: {
        labels: [...(spec.times ?? spec.labels)],
        datasets: spec.series.map((one, index) => this.dataset(one, index)),
      },
      options: this.options(),
      plugins: spec.valuesOnBars ? [this.valuesOnBars()] : [],
    });
  }

  /** Positions of slices in a doughnut, else of series. */
  hide(positions: ReadonlySet<number>): void {
    // `positions` is the complete set of what is hidden, not an addition to it: whatever is
    // missing from it is shown again.
    const { chart, spec } = this;
    if (spec.kind === 'doughnut') {
      for (const slice of spec.labels.keys()) {
        // Slices can only be toggled, so one is touched just when its state is wrong. With {1} and
        // all visible, slice 1 toggles; a second call with {1} changes nothing.
        if (chart.getDataVisibility(slice) === positions.has(slice)) chart.toggleDataVisibility(slice);
      }
    } else {
      for (const series of spec.series.keys()) chart.setDatasetVisibility(series, !positions.has(series));
    }
    chart.update();
  }

  /**
   * Frees the canvas; Chart.js refuses a second chart on a canvas that is still in use.
   */
  destroy(): void {
    this.chart.destroy();
  }

  private dataset(
    { name, values, ownAxis }: ChartSeries,
    index: number,
  ): ChartDataset<Drawn, (number | null)[]> {
    const { kind, series } = this.spec;
    // A copy, because Chart.js attaches listeners to the array it is given.
    const base = { label: name, data: [...values] };
    const colorOf = (value: number): string => this.resolve(colorAt(this.spec, index, value));
    const backgroundColor = values.map((_value, position) => colorOf(position));
    if (kind === 'doughnut') {
      // The width below is a function, so it is counted again after `hide`: [5, 0, 3] has two
      // filled slices and gives 2, and with one of them hidden it gives 0.
      const borderColor = this.resolve('var(--pm-surface)');
      // Between slices; a slice alone is a whole ring.
      const borderWidth = ({ chart }: ScriptableContext<'doughnut'>) =>
        values.filter((value, slice) => value && chart.getDataVisibility(slice)).length > 1 ? 2 : 0;
      return { ...base, type: 'doughnut', backgroundColor, borderColor, borderWidth };
    }
    // A series with its own axis skips this branch and becomes a line even among columns. Lines
    // keep order 0, and the lower order is drawn on top, so the line lies over the bars.
    if (TYPES[kind] === 'bar' && !ownAxis) {
      // Several series of `bars` are stacked end to end, where rounded corners would leave notches
      // between the pieces.
      const borderRadius = series.length > 1 && kind === 'bars' ? 0 : 4;
      return { ...base, type: 'bar', backgroundColor, borderRadius, maxBarThickness: 36, order: 1 };
    }
    const isArea = kind === 'areas';
    // `spanGaps` carries the line across null values, and `clip: false` keeps points at the edge
    // of the chart area whole.
    return {
      ...base,
      type: 'line',
      yAxisID: ownAxis ? 'own' : 'y',
      borderColor: colorOf(0),
      borderWidth: 2.5,
      // The gradient spans the chart area, which is not known while the dataset is being built,
      // hence a function.
      backgroundColor: (context: ScriptableContext<'line'>) => fadingGround(context, colorOf(0)),
      fill: isArea,
      cubicInterpolationMode: isArea ? 'monotone' : 'default',
      pointBackgroundColor: colorOf(0),
      // One value alone makes no line.
      pointRadius: isArea && values.length > 1 ? 0 : 2.5,
      pointHoverRadius: 6,
      spanGaps: true,
      clip: false,
    };
  }

  private options(): ChartOptions<Drawn> {
    const { kind } = this.spec;
    const isStill = matchMedia('(prefers-reduced-motion: reduce)').matches;
    return {
      maintainAspectRatio: false,
      animation: isStill ? false : { duration: 500 },
      ...(kind === 'doughnut' ? { cutout: '70%' } : this.grid()),
      plugins: { tooltip: kind === 'areas' ? this.hoverBox() : this.tooltip() },
    };
  }

  private tooltip() {
    const { kind, tooltip } = this.spec;
    return {
      position: TYPES[kind] === 'line' ? ('nearest' as const) : ('cursor' as const),
      backgroundColor: this.resolve('var(--pm-ink)'),
      padding: 10,
      boxPadding: 4,
      usePointStyle: true,
      callbacks: {
        // The title stays empty where the line below already holds the label: in a doughnut, or
        // where the spec's own `tooltip` receives it.
        title: ([item]: TooltipItem<Drawn>[]) =>
          tooltip || kind === 'doughnut' || !item ? '' : this.fit(item.label),
        label: (item: TooltipItem<Drawn>) => this.fit(this.tooltipLine(item)),
      },
    };
  }

  /** The component draws it: on the canvas long names would be cut off at its edge. */
  private hoverBox() {
    return {
      enabled: false,
      position: 'nearest' as const,
      // Still called although the built-in box is disabled. Opacity 0 means the tooltip is going
      // away, which is reported as null; at a width of 400 a point at x 250 lies beyond the
      // middle.
      external: ({ chart, tooltip }: { chart: Chart; tooltip: TooltipModel<ChartType> }) => {
        const { caretX: x, caretY: y, dataPoints, opacity } = tooltip;
        const index = dataPoints?.[0]?.dataIndex;
        const isShown = opacity > 0 && index !== undefined;
        this.hover(isShown ? { index, x, y, isBeyondMiddle: x > chart.width / 2 } : null);
      },
    };
  }

  private grid(): ChartOptions<'bar' | 'line'> {
    const { kind, axis, series, labels, labelLines, hideLabels } = this.spec;
    const line = { color: this.resolve('var(--pm-line)') };
    const values = { ...this.valueScale(axis), grid: { ...line, drawTicks: false } };
    const names = { grid: { display: false }, border: line };
    if (kind === 'bars') {
      // Not an arrow function, since Chart.js passes the scale as `this`. The room follows the
      // current width: 400 pixels give 168 for labels, so 25 signs. The spec's own lines are used
      // if each fits, else `breakLabel` breaks the label.
      const callback = function (this: Scale, _tick: unknown, index: number): string[] {
        const room = Math.floor((this.chart.width * LABELS.share) / LABELS.sign);
        const wished = labelLines?.(labels[index]);
        return wished?.every(({ length }) => length <= room) ? wished : breakLabel(labels[index], room);
      };
      return {
        indexAxis: 'y',
        interaction: { mode: 'index', axis: 'y' },
        scales: {
          x: { ...values, stacked: true },
          y: { ...names, stacked: true, ticks: { display: !hideLabels, autoSkip: false, callback } },
        },
      };
    }
    // Lines with an own axis share one scale, described by the first of them. Its `position:
    // 'right'` also tells Chart.js that 'own' is a vertical axis, which the id does not.
    const ownAxis = series.find((one) => one.ownAxis)?.ownAxis;
    const ticks = {
      display: !hideLabels,
      maxRotation: 0,
      autoSkipPadding: 12,
      // Picks the name by position, so there must be one tick for each label; with `times`,
      // `afterBuildTicks` sees to that.
      callback: (_tick: unknown, index: number) => labels[index],
    };
    return {
      interaction: { mode: 'index', intersect: false },
      scales: {
        x: { ...names, ...this.timeScale(), ticks },
        y: values,
        ...(ownAxis && { own: { ...this.valueScale(ownAxis), position: 'right', grid: { display: false } } }),
      },
    };
  }

  private timeScale() {
    const { times } = this.spec;
    // Without times the x axis stays a category scale with even steps. With them distances are
    // true: for 0, 1 and 4 the second gap is three times the first.
    if (!times) return {};
    const afterBuildTicks = (scale: Scale): void => {
      scale.ticks = times.map((value) => ({ value }));
    };
    return { type: 'linear' as const, bounds: 'data' as const, afterBuildTicks };
  }

  /**
   * An empty axis leaves the maximum and the step to Chart.js, which `precision: 0` then holds to
   * whole numbers.
   */
  private valueScale(axis: ChartAxis = {}) {
    return {
      beginAtZero: true,
      max: axis.max,
      border: { display: false },
      title: { display: !!axis.title, text: axis.title },
      ticks: {
        stepSize: axis.step,
        precision: 0,
        padding: 8,
        maxRotation: 0,
        callback: (value: number | string) => figure(Number(value), axis, this.locale),
      },
    };
  }

  private tooltipLine({ datasetIndex, dataIndex: index, label }: TooltipItem<Drawn>): string {
    const { kind, series, axis, tooltip } = this.spec;
    const { name, values, figures, ownAxis } = series[datasetIndex];
    // A gap counts as 0 in the text.
    const value = values[index] ?? 0;
    if (tooltip) return tooltip({ label, name, value, index, locale: this.locale });
    // A figure prepared in the spec wins; otherwise the value is written by the rules of the axis
    // it is drawn against, as on that axis's ticks.
    const written = figures?.[index] ?? figure(value, ownAxis ?? axis, this.locale);
    return `${kind === 'doughnut' ? label : name}: ${written}`;
  }

  /** A tooltip is drawn on the canvas, and cut off at its edge. */
  private fit(text: string): string[] {
    // At a width of 320, 280 pixels remain and give 42 signs a line. An empty text gives no line,
    // whereas `breakLabel` would return one blank line.
    return text ? breakLabel(text, Math.floor((this.chart.width - 40) / LABELS.sign)) : [];
  }

  private valuesOnBars(): Plugin<Drawn> {
    return {
      id: 'valuesOnBars',
      // Runs after the bars are painted, so the figures lie on top of them.
      afterDatasetsDraw: (chart) => {
        const { ctx } = chart;
        ctx.save();
        // Set before `writeOn`, which measures text in this font and counts on centred drawing;
        // save and restore keep both out of Chart.js's own drawing.
        Object.assign(ctx, { font: `700 12px ${Chart.defaults.font.family}`, textAlign: 'center' });
        ctx.textBaseline = 'middle';
        // Hidden series are left out here. `index` is the series' position in the spec, not its
        // place in this sorted list.
        for (const { index, data } of chart.getSortedVisibleDatasetMetas()) {
          for (const [position, bar] of data.entries()) {
            const value = this.spec.series[index].values[position];
            // Nothing is written for null, zero or negative values, nor on the points of a line.
            if (value && value > 0 && bar instanceof BarElement) this.writeOn(bar, value, ctx);
          }
        }
        ctx.restore();
      },
    };
  }

  private writeOn(bar: BarElement, value: number, surface: CanvasRenderingContext2D): void {
    const text = figure(value, this.spec.axis, this.locale);
    const { width = 0 } = bar.getProps(['width']);
    const needed = surface.measureText(text).width + 4;
    const { x, y } = bar.getCenterPoint();
    // Inside the bar the text takes the shade that contrasts with it: a yellow of 255, 220, 0
    // weighs about 206, above 135, and gets the dark ink.
    if (needed <= Number(width)) {
      const { r, g, b } = color(bar.options.backgroundColor as string).rgb;
      const isLight = 0.3 * r + 0.59 * g + 0.11 * b > 135;
      surface.fillStyle = this.resolve(isLight ? 'var(--pm-ink)' : 'var(--pm-on-dark)');
      surface.fillText(text, x ?? 0, y ?? 0);
    } else if (this.spec.kind === 'bars' && this.spec.series.length === 1) {
      surface.fillStyle = this.resolve('var(--pm-ink)');
      // Beside a bar there is room only if no other series continues it; elsewhere a figure that
      // does not fit is dropped. A text 20 wide needs 24, so its centre lies 14 past the bar's end
      // and it starts 4 past it.
      surface.fillText(text, bar.x + needed / 2 + 2, y ?? 0);
    }
  }

  /** A canvas knows no custom properties. */
  private resolve(value: string): string {
    // Replaces the first `var(--name)` in the value; a plain colour passes through unchanged.
    return value.replace(/var\((.+?)\)/, (_all, name: string) => this.style.getPropertyValue(name).trim());
  }
}

/** Under a line: its colour, which gives way towards the foot of the chart. */
function fadingGround({ chart: { ctx, chartArea } }: ScriptableContext<'line'>, lineColor: string) {
  // Parses the colour anew for each stop, as `alpha` changes the colour object it is called on.
  const faded = (alpha: number) => color(lineColor).alpha(alpha).rgbString() ?? lineColor;
  // Before the first layout there is no area yet.
  if (!chartArea) return faded(0.16);
  // Both ends have x 0, so the colour changes from top to bottom alone, from 0.3 opacity down to
  // 0.04.
  const ground = ctx.createLinearGradient(0, chartArea.top, 0, chartArea.bottom);
  ground.addColorStop(0, faded(0.3));
  ground.addColorStop(1, faded(0.04));
  return ground;
}
