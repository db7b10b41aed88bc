import { globSync, readFileSync } from 'node:fs';
import { ensureBrowser } from './browser.ts';
import { builds, step, together } from './steps.ts';

ensureBrowser();
await together(
  step('types', 'tsc -p tsconfig.node.json'),
  step('lint', 'npm run --silent lint'),
  step('texts', 'node tools/texts.ts'),
  step('pictures', 'node tools/pictures.ts'),
  step('tokens', 'node tools/tokens.ts'),
  ...builds(),
  step('unit tests', 'ng test --watch=false --progress=false'),
);
await together(step('browser tests', 'playwright test', { always: true }));

const registry = globSync('src/app/registry/*.ts').map((area) => readFileSync(area, 'utf8'));
const unbuilt = registry.join().match(/load: unbuilt/g)?.length ?? 0;
console.log(`Pages, dialogs and popovers that are not built yet: ${unbuilt}`);
