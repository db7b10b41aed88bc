import { globSync, readFileSync } from 'node:fs';

/** The pages that a typed address opens. */
export const PAGES = globSync('src/app/registry/*.ts')
  .map((area) => readFileSync(area, 'utf8'))
  .flatMap((area) => area.split(/^ {2}(?=\w+: \{)/m))
  .filter((entry) => /^\w+Page: /.test(entry) && !entry.includes('needsRecord'))
  .map((entry) => entry.slice(0, entry.indexOf(':')));
