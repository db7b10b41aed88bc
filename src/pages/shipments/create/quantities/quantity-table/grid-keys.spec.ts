/*
 * Checks which move or step a key press gives, as plain data and without a page, in a grid of four
 * columns by ten rows.
 */
import { actionOf } from './grid-keys';

const LAST = { column: 3, row: 9 };

/**
 * The last word is the key itself, and those before it are held down.
 */
function press(keys: string, column: number, row: number) {
  const held = keys.split(' ');
  const key = {
    key: held[held.length - 1],
    ctrlKey: held.includes('Ctrl'),
    shiftKey: held.includes('Shift'),
  };
  return actionOf(key, { column, row }, LAST);
}

describe('a key in the grid', () => {
  // Shift+Enter in row 0 gives (0 - 1 + 10) % 10 = 9, the last row.
  it.each([
    ['Enter', [1, 5], [1, 6]],
    ['Ctrl Enter', [1, 5], [1, 6]],
    ['Shift Enter', [1, 0], [1, 9]],
    ['ArrowDown', [1, 9], [1, 0]],
    ['Shift ArrowUp', [1, 5], [1, 4]],
    ['Tab', [3, 5], [0, 5]],
    ['Ctrl Shift Tab', [2, 5], [1, 5]],
    ['ArrowLeft', [0, 5], [3, 5]],
    ['Shift ArrowRight', [1, 5], [2, 5]],
    ['Ctrl ArrowDown', [1, 5], [1, 9]],
    ['Ctrl ArrowUp', [1, 5], [1, 0]],
    ['Ctrl ArrowRight', [1, 5], [3, 5]],
    ['Ctrl ArrowLeft', [2, 5], [0, 5]],
  ])('%s leads from %j to %j', (keys, from, [column, row]) => {
    expect(press(keys, from[0], from[1])).toEqual({ moveTo: { column, row } });
  });

  // An empty action swallows the key, while null leaves it to the field.
  it.each([
    ['Ctrl +', { add: 1 }],
    ['Ctrl =', { add: 1 }],
    ['Ctrl -', { add: -1 }],
    ['-', {}],
    ['Home', {}],
    ['Backspace', null],
    ['7', null],
  ])('%s does %j', (keys, action) => expect(press(keys, 1, 1)).toEqual(action));
});
