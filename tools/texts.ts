import { globSync, readFileSync } from 'node:fs';

type Table = Readonly<Record<string, unknown>>;

const LANGUAGES = ['pt-br', 'en'];

/** A key handed to the translation, in a template or in code. */
const ASKED = [/'([\w.-]+)'\s*\|\s*translate\b/g, /\b(?:instant|get|stream)\(\s*'([\w.-]+)'/g];
/** Any other text that looks like a key: a section of the tables, a dot and a name. A bound value is code. */
const LIKELY = /(?<!\]=)['"`]([a-z_]+\.[a-z][\w.-]*)['"`]/g;

function keysOf(table: Table, prefix = ''): string[] {
  return Object.entries(table).flatMap(([name, value]) =>
    typeof value === 'string' ? [prefix + name] : keysOf(value as Table, `${prefix}${name}.`),
  );
}

const tables = LANGUAGES.map((language) => {
  const table = JSON.parse(readFileSync(`public/assets/i18n/${language}.json`, 'utf8')) as Table;
  return { language, keys: new Set(keysOf(table)), sections: Object.keys(table) };
});
const sections = new Set(tables.flatMap((table) => table.sections));

const wanted = new Map<string, string>();
for (const { keys, language } of tables) for (const key of keys) wanted.set(key, `the table of ${language}`);
for (const file of globSync(['src/**/*.{ts,html}', 'public/assets/templates/**/*.html'], {
  exclude: ['src/workbench/**', 'src/**/*.spec.ts'],
})) {
  const text = readFileSync(file, 'utf8');
  for (const pattern of ASKED) for (const [, key] of text.matchAll(pattern)) wanted.set(key, file);
  for (const [, key] of text.matchAll(LIKELY)) if (sections.has(key.split('.')[0])) wanted.set(key, file);
}

const missing = [...wanted].flatMap(([key, source]) =>
  tables
    .filter(({ keys }) => !keys.has(key))
    .map(({ language }) => `${key} is missing in ${language}.json; ${source} has it`),
);
if (missing.length) {
  console.error(missing.join('\n'));
  process.exit(1);
}
