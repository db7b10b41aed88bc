import type { Tone } from '@/theme/tone';

const TONES = { green: 'success', yellow: 'warning', red: 'danger' } satisfies Record<string, Tone>;

export type GraphColor = keyof typeof TONES;

export function toneOf(color: GraphColor | '' | undefined): Tone {
  return color ? TONES[color] : 'neutral';
}

/** A card's own colour, or else the one that its percentage earns. */
export function cardColor(data: {
  readonly percentage: number;
  readonly color?: GraphColor | '';
}): GraphColor {
  if (data.color) return data.color;
  if (data.percentage >= 76) return 'green';
  return data.percentage >= 51 ? 'yellow' : 'red';
}
