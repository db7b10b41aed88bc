/*
 * Measures how much script and style a signed-in home needs before its cards are filled, and
 * whether heavy libraries are among it. It first checks the marker words against the built code in
 * dist, then opens a fresh window for each start. The page itself marks the moment of being
 * filled, and files requested after that mark do not count.
 */
import { globSync, readFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';
import { type App, DESKTOP, PHONE } from '../../e2e/support/test.ts';
import type { Bench } from './support/bench.ts';

/** A word by which each heavy library is known in the built code. */
const HEAVY = {
  editor: 'ProseMirror',
  charts: 'chartjs',
  drawing: 'upper-canvas',
  chat: '@firebase/database',
};

const STARTS = [
  { name: "a store's home on a phone", login: 'loja', screen: PHONE },
  { name: "head office's home on the desktop", login: 'admin', screen: DESKTOP },
];

export default async function measureHome(bench: Bench): Promise<void> {
  const built = globSync('dist/**/*.js').map((file) => readFileSync(file, 'utf8'));
  // A word that no longer occurs in the build would make its library look absent from the home, so
  // the measure stops here instead of reporting a hollow zero.
  for (const word of Object.values(HEAVY)) {
    if (!built.some((code) => code.includes(word)))
      throw new Error(`No library is known by "${word}" any more`);
  }

  for (const { name, login, screen } of STARTS) {
    const files = await loadedForHome(await bench.newWindow(screen), login);
    // Files are compressed one by one, as they would travel: 200,000 and 50,000 bytes after gzip
    // make 250 kB.
    const size = files.reduce((sum, code) => sum + gzipSync(code).length, 0) / 1000;
    const heavy = Object.entries(HEAVY).flatMap(([library, word]) =>
      files.some((code) => code.includes(word)) ? library : [],
    );
    bench.report(`Script and style until ${name} is filled, compressed`, size, 'kB', { atMost: 350 });
    bench.report(
      'Editor, charts, drawing and chat among them',
      heavy.length,
      heavy.join(', ') || 'libraries',
      { atMost: 0 },
    );
  }
}

/** The scripts and styles that a signed-in start has asked for by the time that all cards are filled. */
async function loadedForHome(app: App, login: string): Promise<string[]> {
  const { page } = app;
  // Runs before the page's own scripts, so the watcher is there before the first card.
  await page.addInitScript(() => {
    const watcher = new MutationObserver(() => {
      // Filled means that a card has a list entry and no placeholder is left; an empty page fails
      // the first test.
      if (!document.querySelector('summary-card li') || document.querySelector('summary-card .placeholder'))
        return;
      performance.mark('filled');
      watcher.disconnect();
    });
    watcher.observe(document, { childList: true, subtree: true });
  });
  await app.open(login);
  await app.top.waitFor();
  await page.waitForLoadState('networkidle');
  const addresses = await page.evaluate(() => {
    const [filled] = performance.getEntriesByName('filled');
    // What counts is when a file was asked for, even if it arrived after the mark.
    return performance
      .getEntriesByType('resource')
      .filter(({ name, startTime }) => /\.(js|css)$/.test(name) && startTime <= filled.startTime)
      .map(({ name }) => name);
  });
  return Promise.all([...new Set(addresses)].map(async (address) => (await fetch(address)).text()));
}
