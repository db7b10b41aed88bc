/*
 * Looks through the sources for pictures named in them and fails the run if one has no file. Paths
 * are relative, so it has to run from the project's root.
 */
import { existsSync, globSync, readFileSync } from 'node:fs';

/** Files under "assets", and the names of drawings: given to an icon, or in a folder that only drawings have. */
const NAMED: readonly [RegExp, (name: string) => string][] = [
  [/['"`/(](assets\/(?:imgs|svg)\/[\w ./-]+\.\w+)['"`)]/g, (name) => `public/${name}`],
  [/<pm-icon\b[^>]*?\ssrc="([^"]+)"/g, (name) => `public/assets/svg/${name}.svg`],
  [
    /['"]((?:Iconly|filters|icons-table|menu|star)\/[\w ./-]+)['"]/g,
    (name) => `public/assets/svg/${name}.svg`,
  ],
  [/<ion-icon\b[^>]*?\sname="([^"]+)"/g, (name) => `node_modules/ionicons/dist/svg/${name}.svg`],
];

const missing = globSync('src/**/*.{ts,html,scss}', { exclude: ['src/**/*.spec.ts'] }).flatMap((file) => {
  const text = readFileSync(file, 'utf8');
  // Each pattern needs its `g` flag, without which `matchAll` throws.
  return NAMED.flatMap(([pattern, fileOf]) =>
    [...text.matchAll(pattern)]
      .map(([, name]) => fileOf(name))
      .filter((picture) => !existsSync(picture))
      .map((picture) => `${picture} is missing; ${file} names it`),
  );
});
if (missing.length) {
  // A `pm-icon` whose `src` starts with "menu/" fits two patterns; the set prints its line once.
  console.error([...new Set(missing)].join('\n'));
  process.exit(1);
}
