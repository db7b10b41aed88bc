// Takes the figures of each file in `measures`, or of those that are named: `npm run measure -- start`.
import { globSync } from 'node:fs';
import { basename } from 'node:path';
import { startServer } from '../server/server.ts';
import { ensureBrowser } from './browser.ts';
import { Bench } from './measures/support/bench.ts';
import { builds, together } from './steps.ts';

const named = process.argv.slice(2);
const all = globSync('tools/measures/*.ts').map((file) => basename(file, '.ts'));

ensureBrowser();
await together(...builds());

// One after the other: side by side they would slow each other down.
for (const name of named.length ? named : all.sort()) {
  const bench = new Bench(await startServer({ quiet: true, compresses: true }));
  try {
    const { default: measure } = await import(`./measures/${name}.ts`);
    await measure(bench);
    if (bench.missed.length) process.exitCode = 1;
  } catch (error) {
    console.error(`✗ ${name}:`, error);
    process.exitCode = 1;
  } finally {
    await bench.close();
  }
}
