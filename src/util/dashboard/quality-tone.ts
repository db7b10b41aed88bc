import type { Tone } from '@/theme/tone';

/** Percent. */
const GOOD_QUALITY = 80;

/** Whether a chain's quality is good or bad news. The server may write the percentage as a text. */
export function qualityTone(percent: number | string = 0): Tone {
  return Number(percent) >= GOOD_QUALITY ? 'success' : 'danger';
}
