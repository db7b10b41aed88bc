/*
 * Checks which letter colour `readableOn` gives for a ground and a wish.
 */
import { readableOn } from './contrast';

// On #f53d3d white reaches about 3.7 and ink 4.0, both under 4.5, so black with 5.6 is left.
it.each([
  ['keeps what can be read', '#f6d579', '#735910', '#735910'],
  ['darkens white on yellow', '#FFCE22', '#ffffff', '#1e2834'],
  ['lightens grey on navy', '#0b4892', '#646e7b', '#ffffff'],
  ['reads the short form', '#6cf', '#fff', '#1e2834'],
  ['falls to black on a middle tone', '#f53d3d', '#ffffff', '#000000'],
  ['chooses where nothing is wished', '#1b7a3a', undefined, '#ffffff'],
  ['trusts the wish on a ground it cannot judge', 'navy', 'white', 'white'],
])('%s', (_, ground, wished, shown) => {
  expect(readableOn(ground, wished)).toBe(shown);
});
