/*
 * Feeds stored layouts to `readTextLayout`: sound fields come back, others are dropped, and
 * unusable text gives an empty layout.
 */
import { readTextLayout } from './text-layout';

// `JSON.parse` turns 1e999 into Infinity, which `Number.isFinite` refuses.
it.each([
  [
    '{"type":"Textbox","left":5,"angle":-30,"flipX":true,"originX":"left","clipPath":{}}',
    { left: 5, angle: -30, flipX: true, originX: 'left' },
  ],
  ['{"left":"5","top":1e999,"width":0,"scaleX":-1,"originY":"left","flipY":1}', {}],
  ['null', {}],
  ['{"left":', {}],
  [undefined, {}],
])('the layout in the metadata %s', (metadata, layout) => {
  expect(readTextLayout(metadata)).toEqual(layout);
});
