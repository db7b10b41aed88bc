import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import type Axe from 'axe-core';

declare const axe: typeof Axe;

const AXE_SOURCE = readFileSync(new URL(import.meta.resolve('axe-core/axe.min.js')), 'utf8');

/** What keeps somebody from using the screen as it is now: all that axe finds, but for its minor remarks. */
export async function accessFaults(page: Page): Promise<string[]> {
  // Reading axe in takes longer than a check, so each document gets it once.
  if (await page.evaluate(() => !('axe' in window))) await page.evaluate(AXE_SOURCE);
  return page.evaluate(async () => {
    // A text that is still fading in has not got its contrast yet.
    const ending = document.getAnimations().filter(({ effect, playState }) => {
      return playState === 'running' && effect?.getComputedTiming().endTime !== Infinity;
    });
    await Promise.allSettled(ending.map(({ finished }) => finished));
    // A frame shows what others have made.
    const { violations } = await axe.run({ iframes: false, resultTypes: ['violations'] });
    return violations
      .filter(({ impact }) => impact !== 'minor')
      .map(({ id, help, nodes }) => [`${id}: ${help}`, ...nodes.map(({ html }) => html)].join('\n  '));
  });
}
