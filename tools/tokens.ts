import { globSync, readFileSync } from 'node:fs';

// A browser passes over a misspelt token without a word, and the colour or the distance is simply gone.
const sources = globSync('src/**/*.{ts,html,scss}').map((file) => ({
  file,
  text: readFileSync(file, 'utf8'),
}));
const namesIn = (text: string, pattern: RegExp) => [...text.matchAll(pattern)].map(([, name]) => name);

const known = new Set(sources.flatMap(({ text }) => namesIn(text, /(--pm-[\w-]+)[:\]]/g)));
const unknown = sources.flatMap(({ file, text }) =>
  namesIn(text, /var\((--pm-[\w-]+)\)/g)
    .filter((name) => !known.has(name))
    .map((name) => `${name} is no token; ${file} uses it`),
);
if (unknown.length) {
  console.error([...new Set(unknown)].join('\n'));
  process.exit(1);
}
