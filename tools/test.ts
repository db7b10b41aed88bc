/*
 * Runs the checks side by side, then the browser tests if all passed.
 */
import { ensureBrowser } from './browser.ts';
import { builds, step, together } from './steps.ts';

ensureBrowser();
// Each step already runs when passed in; one failure ends the process here.
await together(
  step('types', 'tsc -p tsconfig.node.json'),
  step('lint', 'npm run --silent lint'),
  step('texts', 'node tools/texts.ts'),
  step('pictures', 'node tools/pictures.ts'),
  step('tokens', 'node tools/tokens.ts'),
  ...builds(),
  step('unit tests', 'ng test --watch=false --progress=false'),
);
await together(step('browser tests', 'playwright test', { live: true }));
