import type { Status } from '../../src/interfaces/status.ts';

/** A badge's colours by what they mean: its fill and its text. */
const TONES = {
  quiet: ['#5f6b7a', '#ffffff'],
  dark: ['#2b3d54', '#ffffff'],
  open: ['#ffce22', '#1e2834'],
  ready: ['#063dfe', '#ffffff'],
  waiting: ['#7a3cff', '#ffffff'],
  good: ['#1b7a3a', '#ffffff'],
  bad: ['#c62828', '#ffffff'],
} as const;

/** The statuses of a kind of record by their codes: `statuses({ RS: ['Rascunho', 'dark'], … })`. */
export function statuses<Code extends string>(
  table: Readonly<Record<Code, readonly [name: string, tone: keyof typeof TONES]>>,
): Readonly<Record<Code, Status<Code>>> {
  const entries = (Object.keys(table) as Code[]).map((code) => {
    const [name, tone] = table[code];
    const [backColor, textColor] = TONES[tone];
    return [code, { code, name, backColor, textColor }];
  });
  return Object.fromEntries(entries);
}
