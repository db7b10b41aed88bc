/*
 * Reads the icon catalogue and generates one component file per entry, then a module that imports,
 * lists and exports them all. It runs from the top on import, with paths relative to the working
 * directory.
 */
import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';

interface Icon {
  class: string;
  selector: string;
  drawing: string;
}

/** Writes a component for each icon of the catalogue, in a file of its own, and the list of all. */
const icons = JSON.parse(readFileSync('src/icons/catalogue.json', 'utf8')) as Icon[];
/**
 * Both "icon-store" and "ion-store" would give "store.icon", so selectors must differ in more than
 * that prefix.
 */
const fileOf = (icon: Icon) => icon.selector.replace(/^ic?on-/, '') + '.icon';

// Emptying the folder first removes the components of icons that have left the catalogue.
rmSync('src/icons/icons', { recursive: true, force: true });
mkdirSync('src/icons/icons');
for (const icon of icons) {
  writeFileSync(
    `src/icons/icons/${fileOf(icon)}.ts`,
    `import { Component } from '@angular/core';

@Component({
  selector: '${icon.selector}',
  templateUrl: '../../../public/assets/svg/${icon.drawing}.svg',
})
export class ${icon.class} {}
`,
  );
}

const names = [...icons.map((icon) => icon.class), 'PMIcon'].map((name) => `  ${name},\n`).join('');
writeFileSync(
  'src/icons/icon.module.ts',
  `${icons.map((icon) => `import { ${icon.class} } from './icons/${fileOf(icon)}';\n`).join('')}import { PMIcon } from './pm-icon/pm-icon';

/** Every icon, for a page that places many. A page that places few imports those, and loads only them. */
export const IconModule = [
${names}] as const;

// The compiler finds what a list holds only where the list's own file exports it too.
export {
${names}};
`,
);
