/*
 * Generates what the application needs for its icons, in three steps: SVG files from the icon
 * package, components with their lists from the catalogue, and an index of the drawings. The index
 * comes after the drawing step because it reads the folder that step writes to.
 */
import { globSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import lucide from '@iconify-json/lucide/icons.json' with { type: 'json' };
import { DRAWINGS } from './drawings.ts';

const icons = JSON.parse(readFileSync('src/icons/catalogue.json', 'utf8')) as {
  class: string;
  selector: string;
  drawing: string;
}[];

// The functions below are hoisted but `icons` is not, so these calls must stand after it.
drawFromPackage();
writeComponents();
listDrawings();

/** Draws the package's icons in our stroke: 1.5 pixels at any size, a little less for the smallest. */
function drawFromPackage(): void {
  const glyphs: Record<string, { body: string }> = lucide.icons;
  for (const [name, source] of Object.entries(DRAWINGS)) {
    // A source such as "minus #063DFE" splits into glyph and colour; plain "minus" falls back to
    // the colour of the surrounding text.
    const [glyph, color = 'currentColor'] = source.split(' ');
    // The size is a folder made of digits alone: "Iconly/Light/16/Right" gives 16, while
    // "Iconly/Light/2 User" and "menu/user-3" give 24.
    const size = Number(/^Iconly\/Light\/(\d+)\//.exec(name)?.[1] ?? 24);
    // The view box stays 24 units wide at any size, so the stroke is scaled up to make up for it:
    // at 16 pixels it is 1.5 × 24 / 16 = 2.25 units, at 12 it is 1.2 × 24 / 12 = 2.4.
    const stroke = +(((size > 12 ? 1.5 : 1.2) * 24) / size).toFixed(2);
    // The shapes lose their own paint attributes so that those of the outer `svg` apply. A glyph
    // name the package lacks throws here.
    const shapes = glyphs[glyph].body
      .replace(/ (fill|stroke|stroke-linecap|stroke-linejoin|stroke-width)="[^"]*"/g, '')
      .replace(/<\/?g>/g, '')
      .replace(/</g, '\n  <');
    // The folders within the name must exist already, for writing a file does not create them.
    // `--icon-color`, where set, wins over the drawing's own colour.
    writeFileSync(
      `public/assets/svg/${name}.svg`,
      `<svg xmlns="http://www.w3.org/2000/svg" class="pm-drawing" width="${size}" height="${size}" viewBox="0 0 24 24" fill="none" stroke="var(--icon-color, ${color})" stroke-width="${stroke}" stroke-linecap="round" stroke-linejoin="round">${shapes}\n</svg>\n`,
    );
  }
}

/** Writes a component for each icon of the catalogue, in a file of its own, and the lists of all. */
function writeComponents(): void {
  const fileOf = (selector: string) => `${selector.replace(/^ic?on-/, '')}.icon`;
  rmSync('src/icons/icons', { recursive: true, force: true });
  mkdirSync('src/icons/icons');
  for (const icon of icons) {
    writeFileSync(
      `src/icons/icons/${fileOf(icon.selector)}.ts`,
      `import { Component } from '@angular/core';

@Component({
  selector: '${icon.selector}',
  templateUrl: '../../../public/assets/svg/${icon.drawing}.svg',
})
export class ${icon.class} {}
`,
    );
  }

  // One indented line per class, used twice below: in the list and in the export. `PMIcon` is
  // added by hand, as it has no entry in the catalogue.
  const names = [...icons.map((icon) => icon.class), 'PMIcon'].map((name) => `  ${name},\n`).join('');
  writeFileSync(
    'src/icons/icon.module.ts',
    `${icons.map((icon) => `import { ${icon.class} } from './icons/${fileOf(icon.selector)}';\n`).join('')}import { PMIcon } from './pm-icon/pm-icon';

/** Every icon, for a page that places many. A page that places few imports those, and loads only them. */
export const IconModule = [
${names}] as const;

// The compiler finds what a list holds only where the list's own file exports it too.
export {
${names}};
`,
  );

  // All selectors go into one string, parted by commas, so that styles can use it as a selector
  // list.
  const selectors = [...icons.map((icon) => icon.selector), 'pm-icon'];
  writeFileSync('src/icons/_elements.scss', `$elements: '${selectors.join(', ')}';\n`);
}

/** The workbench shows every file of the folder. */
function listDrawings(): void {
  // Paths are relative to the folder and lose their extension, as in "menu/user-3". Sorting keeps
  // the file the same between runs, whatever order the search gives.
  const names = globSync('**/*.svg', { cwd: 'public/assets/svg' }).map((file) => file.replace(/\.svg$/, ''));
  writeFileSync('src/workbench/icons/drawings.json', JSON.stringify(names.sort()));
}
