import { type ChartSeries, type ChartSpec, heightOfBars } from './chart-spec';

/** A reason, and how often it was given. The server writes some counts as texts. */
export type CountedReason = readonly [name: string, count: number | string];

interface Look {
  /** What each bar is. */
  readonly name?: string;
  /** The carrier's colour by default. */
  readonly color?: ChartSeries['color'];
  /** A label's line ends at the first blank after so many signs. */
  readonly lineLength: number;
  /** The last one takes all that is left. */
  readonly mostLines?: number;
}

/** One bar for each reason, in the order given. */
export function reasonBars(
  reasons: readonly CountedReason[],
  { name = 'Motivo', color = 'info-text', lineLength, mostLines = Infinity }: Look,
): ChartSpec {
  return {
    kind: 'bars',
    labels: reasons.map(([reason]) => reason),
    series: [{ name, values: reasons.map(([, count]) => Number(count)), color }],
    labelLines: (label) => linesOf(label, lineLength, mostLines),
  };
}

/** The same for a dialog that shows every reason, where a page has room for the first ones. */
export function allReasonBars(
  reasons: readonly CountedReason[],
  look: Pick<Look, 'name' | 'color'> = {},
): ChartSpec {
  return {
    ...reasonBars(reasons, { ...look, lineLength: 30, mostLines: 2 }),
    valuesOnBars: true,
    tooltip: ({ name, label }) => `${name}: ${label}`,
    height: heightOfBars(reasons.length),
  };
}

function linesOf(text: string, lineLength: number, mostLines: number): string[] {
  const blank = text.indexOf(' ', lineLength);
  if (blank < 0 || mostLines === 1) return [text];
  return [text.slice(0, blank), ...linesOf(text.slice(blank), lineLength, mostLines - 1)];
}
