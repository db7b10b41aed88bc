import type { ChartSeries, ChartSpec } from '@/components/chart/chart-spec';
import type { ReportedReason } from '@/interfaces/shipments/checklist-dashboard';

interface Look {
  /** The carrier's colour by default. */
  readonly color?: ChartSeries['color'];
  /** A label's line ends at the first blank after so many signs. */
  readonly lineLength: number;
  /** The last one takes all that is left. */
  readonly mostLines?: number;
}

/** One bar for each reason, in the order given. */
export function reasonBars(
  reasons: readonly ReportedReason[],
  { color = 'info-text', lineLength, mostLines = Infinity }: Look,
): ChartSpec {
  return {
    kind: 'bars',
    labels: reasons.map(({ reason }) => reason),
    series: [{ name: 'Motivo', values: reasons.map(({ quantity }) => Number(quantity)), color }],
    labelLines: (label) => linesOf(label, lineLength, mostLines),
  };
}

function linesOf(text: string, lineLength: number, mostLines: number): string[] {
  const blank = text.indexOf(' ', lineLength);
  if (blank < 0 || mostLines === 1) return [text];
  return [text.slice(0, blank), ...linesOf(text.slice(blank), lineLength, mostLines - 1)];
}
