import { readFileSync } from 'node:fs';
import { ensureBrowser } from './browser.ts';
import { builds, step, together } from './steps.ts';

ensureBrowser();
await together(
  step('types', 'tsc -p tsconfig.node.json'),
  step('lint', 'npm run --silent lint'),
  step('texts', 'node tools/texts.ts'),
  step('pictures', 'node tools/pictures.ts'),
  ...builds(),
  step('unit tests', 'ng test --watch=false --progress=false'),
);
await together(step('browser tests', 'playwright test', { always: true }));

const unbuilt = readFileSync('src/app/pages.ts', 'utf8').match(/^ {2}\w+: unbuilt,$/gm)?.length ?? 0;
console.log(`Pages, dialogs and popovers that are not built yet: ${unbuilt}`);
