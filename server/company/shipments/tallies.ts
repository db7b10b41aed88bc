import type { ItemCounters } from '../../../src/interfaces/shipments/checklist-store.ts';
import { percentOf } from '../../percent.ts';
import type { Line } from './line.ts';
import type { Stage } from './statuses.ts';
import type { StorePart } from './store-part.ts';

/** The three headings under which stores are counted, and filtered by the same codes. Each store is under one. */
export const HEADINGS = {
  ET: ['ET', 'RN'],
  RC: ['PD', 'RC'],
  PB: ['PB'],
} satisfies Record<string, Stage[]>;

export function isUnder(heading: keyof typeof HEADINGS, { stage }: StorePart): boolean {
  return HEADINGS[heading].some((one) => one === stage);
}

export function countStores(
  parts: readonly StorePart[],
): Record<'transport' | 'received' | 'problem', number> {
  return {
    transport: count(parts, (part) => isUnder('ET', part)),
    received: count(parts, (part) => isUnder('RC', part)),
    problem: count(parts, (part) => isUnder('PB', part)),
  };
}

/** Cancelled lines count for nothing. */
export function countLines(lines: readonly Line[]): ItemCounters<number> {
  const pending = count(lines, ({ code }) => code === 'PD');
  return {
    total: count(lines, ({ code }) => code !== 'CN'),
    received: count(lines, ({ code }) => code === 'RC'),
    pending,
    firstSent: pending,
    resent: count(lines, ({ code }) => code === 'RN'),
    hasProblem: count(lines, ({ hasProblem }) => hasProblem),
    absent: count(lines, (line) => line.has('absent')),
    defective: count(lines, (line) => line.has('defective')),
    notReceived: count(lines, (line) => line.has('notReceived')),
  };
}

/** The percent of the lines, cancelled ones aside, that the stores have confirmed. */
export function ratioReceived(lines: readonly Line[]): number {
  return percentOf(
    lines.filter(({ code }) => code !== 'CN'),
    ({ code }) => code === 'RC',
  );
}

export function count<T>(all: readonly T[], counts: (one: T) => boolean): number {
  return all.filter(counts).length;
}
