import { setImmediate } from 'node:timers/promises';
import { manualsOf } from '../manuals/manuals.ts';
import type { Network } from '../network.ts';
import { figuresOf } from './question.ts';

/**
 * Counts what the sample stores have done before anybody asks: the first answer about a year would take half a second.
 * Requests are answered between two manuals.
 */
export async function countAhead(network: Network): Promise<void> {
  for (const manual of manualsOf(network).all) {
    await setImmediate();
    // Each execution keeps its tallies.
    figuresOf([manual], {}, network.stores).tasksBy(() => null);
  }
}
