import type { Tone } from '@/theme/tone';

/** A meaning of the theme, its darker strength, or a colour that the server gives. */
export type ChartColor = Tone | `${Tone}-text` | `#${string}` | `rgb${string}`;

/** What a chart shows. Replace the record to redraw it. */
export interface ChartSpec {
  /**
   * Bars lie and are stacked, columns stand. Areas are smooth lines with a tinted ground, whose values are read in a
   * box beside the pointer.
   */
  readonly kind: 'doughnut' | 'bars' | 'columns' | 'lines' | 'areas';
  /** One for each slice, bar or point. Those of bars are broken into lines as the width allows. */
  readonly labels: readonly string[];
  /** When each point of a line lies, in milliseconds. Without it they are equally far apart. */
  readonly times?: readonly number[];
  readonly series: readonly ChartSeries[];
  readonly axis?: ChartAxis;
  /**
   * Below or beside the chart, and above bars, whose number may be large; each entry switches its slice or series off
   * and on. That of "trends" stands above the lines, and tells where each of them ends and whether it has risen or
   * fallen.
   */
  readonly legend?: 'names' | 'values' | 'trends';
  /** A doughnut's legend stands under the ring, even where there is room beside it. */
  readonly legendBelow?: 'row' | 'column';
  /** Writes each value above 0 on its bar, or behind a single bar that is too short for it. */
  readonly valuesOnBars?: boolean;
  /** Leaves the labels to the tooltip. */
  readonly hideLabels?: boolean;
  /** The lines of a bar's label, taken wherever the chart is wide enough for them. */
  readonly labelLines?: (label: string) => string[];
  /** The tooltip's line for one value, where the label with "name: value" will not do. An empty one is left out. */
  readonly tooltip?: (point: ChartPoint) => string;
  /** Pixels. Without it bars take what their number needs. */
  readonly height?: number;
}

export interface ChartSeries {
  readonly name: string;
  readonly values: readonly (number | null)[];
  /** What is written in place of each value, though not on the chart itself: the count behind a share. */
  readonly figures?: readonly (string | undefined)[];
  /** One for all values or one for each; by default the palette's. */
  readonly color?: ChartColor | readonly ChartColor[];
  /** Among columns: a line, measured on this axis at the right. */
  readonly ownAxis?: ChartAxis;
  /** Its entry of the legend does not hide it, but asks the page to take it out (`onRemove`). */
  readonly removable?: boolean;
}

/** Starts at 0. */
export interface ChartAxis {
  readonly title?: string;
  /** Follows each figure, in the tooltip too: "%". */
  readonly unit?: string;
  readonly max?: number;
  readonly step?: number;
}

export interface ChartPoint {
  readonly label: string;
  readonly name: string;
  readonly value: number;
  readonly index: number;
  /** The user's, for a figure. */
  readonly locale: string;
}

/** In an order in which neighbours differ also for those who confuse red and green. */
const PALETTE: readonly ChartColor[] = [
  'primary',
  'info',
  'attention',
  'dark',
  'success',
  'special',
  'warning',
  'neutral',
];

/** The colour of one value, as a style takes it. The palette goes by slice in a doughnut, else by series. */
export function colorAt({ kind, series }: ChartSpec, seriesIndex: number, index: number): string {
  const given = series[seriesIndex].color;
  const color =
    (typeof given === 'string' ? given : given?.[index]) ??
    PALETTE[(kind === 'doughnut' ? index : seriesIndex) % PALETTE.length];
  return /^(#|rgb)/.test(color) ? color : `var(--pm-${color})`;
}

/** Nothing would be drawn: a line needs a value, a slice or a bar one above 0. */
export function isEmpty({ kind, series }: ChartSpec): boolean {
  const values = series.flatMap(({ values }) => values).filter(Number.isFinite);
  return kind === 'lines' || kind === 'areas' ? !values.length : values.every((value) => !value);
}

/** In pixels, for so many bars whose labels take several lines. */
export function heightOfBars(count: number): number {
  return 82 * count + 110;
}

/** A value as it is read: "87,5%". */
export function figure(
  value: number | null | undefined,
  axis: Pick<ChartAxis, 'unit'> | undefined,
  locale: string,
  minimumFractionDigits = 0,
): string {
  if (value == null || !Number.isFinite(value)) return '';
  const text = value.toLocaleString(locale, { minimumFractionDigits, maximumFractionDigits: 2 });
  return text + (axis?.unit ?? '');
}
