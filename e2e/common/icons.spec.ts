/*
 * Measures icons as the browser lays them out and colours them. First the loaded ones are compared
 * with the size written in their own drawing. Then single icons get custom properties through
 * their style, to see which of these they obey.
 */
import drawings from '../../src/workbench/icons/drawings.json' with { type: 'json' };
import { expect, test } from '../support/test.ts';

test('icons load in their own size, and a page changes only what an icon lets it change', async ({ app }) => {
  await app.openWorkbench('icons');

  const loaded = app.top.locator('pm-icon:has(svg)');
  await expect(loaded).toHaveCount(2 * drawings.length); // on light and on dark ground
  const misfits = await loaded.evaluateAll((icons) =>
    icons
      .filter((icon) => {
        const svg = icon.querySelector('svg')!;
        const { width, height } = icon.getBoundingClientRect();
        // A drawing without a width of its own is passed over. The tenth of a pixel allows for
        // fractions in the layout.
        return (
          svg.hasAttribute('width') &&
          (Math.abs(width - Number(svg.getAttribute('width'))) > 0.1 ||
            Math.abs(height - Number(svg.getAttribute('height'))) > 0.1)
        );
      })
      .map((icon) => icon.closest('li')!.textContent),
  );
  expect(misfits).toEqual([]);

  // Gives width, height and colour in one string, taking the stroke's colour where there is no
  // fill. Called without a style, it clears what a former call has set.
  const look = (selector: string, style = '') =>
    app.top
      .locator(selector)
      .first()
      .evaluate((icon, style) => {
        icon.setAttribute('style', style);
        const svg = icon.querySelector('svg')!;
        const { width, height } = svg.getBoundingClientRect();
        const { fill, stroke } = getComputedStyle(svg);
        return [width, height, fill === 'none' ? stroke : fill].join(' ');
      }, style);
  const own = '--icon-color: red; --icon-width: 12px; --icon-height: 12px';
  expect(await look('icon-calendar')).toBe('38 38 rgb(255, 255, 255)');
  expect(await look('icon-calendar', own)).toBe('12 12 rgb(255, 0, 0)');
  // Only the height is given, and the width follows in proportion.
  expect(await look('icon-checklist-filter', '--icon-height: 11px')).toBe('8.5 11 rgb(6, 61, 254)');
  expect(await look('icon-not-applicable')).toBe('48 48 rgb(100, 110, 123)');
  // This icon takes the size but keeps its colour; the minus below does the reverse.
  expect(await look('icon-not-applicable', own)).toBe('12 12 rgb(100, 110, 123)');
  expect(await look('icon-minus')).toBe('24 24 rgb(255, 255, 255)');
  expect(await look('icon-minus', own)).toBe('24 24 rgb(255, 0, 0)');
  // This matrix is a turn by 180 degrees.
  await expect(app.top.locator('icon-btn-left').first()).toHaveCSS('transform', 'matrix(-1, 0, 0, -1, 0, 0)');
});
