/*
 * Renders the components listed in IconModule, leaving out PMIcon, and compares each one's
 * selector, size and paint with catalogue.json. describeDrawing boils a rendered SVG down to two
 * strings, so a new colour, stroke width or size fails the test while a changed outline alone does
 * not. Order counts: the catalogue has to list the icons in IconModule's order.
 */
import { reflectComponentType } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import catalogue from './catalogue.json';
import { IconModule, PMIcon } from './icon.module';

/** Size and paint of a drawing as the catalogue writes them, for example "24 × 24" and "stroke #1E2834 1.5". */
function describeDrawing(drawing: Element) {
  // A viewBox of "0 0 24 24" loses its origin and gives "24 × 24".
  const view = drawing.getAttribute('viewBox')?.split(' ').slice(2).join(' × ');
  const size = drawing.hasAttribute('width')
    ? `${drawing.getAttribute('width')} × ${drawing.getAttribute('height')}`
    : `view ${view}`;
  // closest() starts at the shape and climbs, so paint set on a surrounding group counts too;
  // "var(--c, #1E2834)" is reduced to its fallback "#1E2834".
  const paints = [...drawing.querySelectorAll('path, rect, circle, ellipse')].flatMap((shape) => {
    const value = (name: string) =>
      shape
        .closest(`[${name}]`)
        ?.getAttribute(name)
        ?.replace(/^var\(.*, (.*)\)$/, '$1');
    const opacity = value('opacity') ? ` at ${value('opacity')}` : '';
    // Missing attributes take the SVG defaults: black fill, no stroke, stroke width 1.
    const fill = value('fill') ?? '#000000';
    const stroke = value('stroke') ?? 'none';
    return [
      ...(fill === 'none' ? [] : [`fill ${fill}${opacity}`]),
      ...(stroke === 'none' ? [] : [`stroke ${stroke} ${value('stroke-width') ?? 1}${opacity}`]),
    ];
  });
  // A size equal to the viewBox stands alone; 18 × 18 drawn from a 24 × 24 view reads "18 × 18 of
  // 24 × 24". Deduplicating and sorting make the order of shapes irrelevant.
  return {
    size: size.endsWith(view ?? '?') ? size : `${size} of ${view}`,
    paint: [...new Set(paints)].sort().join(', '),
  };
}

it('draws every icon in the size and paint of the catalogue', () => {
  const drawn = IconModule.filter((type) => type !== PMIcon).map((type) => {
    const { nativeElement } = TestBed.createComponent<unknown>(type) as { nativeElement: HTMLElement };
    return { selector: reflectComponentType(type)?.selector, ...describeDrawing(nativeElement.children[0]) };
  });
  expect(drawn).toEqual(catalogue.map(({ selector, size, paint }) => ({ selector, size, paint })));
});
