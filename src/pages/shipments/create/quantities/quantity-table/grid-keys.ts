/** A cell among those that are shown, counted from 0. */
export interface Place {
  readonly column: number;
  readonly row: number;
}

/** On which side of the fields the focus leaves them. */
export type Exit = 'before' | 'after';

/** What a key does in place of the browser's own action; with no member, nothing. */
export interface KeyAction {
  readonly moveTo?: Place;
  readonly add?: 1 | -1;
  readonly leave?: Exit;
}

type Key = Pick<KeyboardEvent, 'key' | 'ctrlKey' | 'shiftKey'>;

/** Null for a key that is left to the field. A move past an edge comes in at the opposite one. */
export function actionOf({ key, ctrlKey, shiftKey }: Key, from: Place, last: Place): KeyAction | null {
  const move = (axis: keyof Place, by: 1 | -1, { toEdge = false } = {}): KeyAction => {
    const count = last[axis] + 1;
    const edge = by > 0 ? last[axis] : 0;
    return { moveTo: { ...from, [axis]: toEdge ? edge : (from[axis] + by + count) % count } };
  };
  switch (key) {
    case 'ArrowDown':
    case 'ArrowUp':
      return move('row', key === 'ArrowDown' ? 1 : -1, { toEdge: ctrlKey });
    case 'ArrowRight':
    case 'ArrowLeft':
      return move('column', key === 'ArrowRight' ? 1 : -1, { toEdge: ctrlKey });
    case 'Enter':
    case 'Tab':
      return move(key === 'Enter' ? 'row' : 'column', shiftKey ? -1 : 1);
    case '+':
    case '=':
    case '-':
      return ctrlKey ? { add: key === '-' ? -1 : 1 } : {};
    // Tab goes round in its row, so the keyboard needs another way out.
    case 'Escape':
      return { leave: shiftKey ? 'before' : 'after' };
    case 'Home':
    case 'End':
      return {};
    default:
      return null;
  }
}

export function cellId({ column, row }: Place): string {
  return `quantity-${column}-${row}`;
}

/** Null for any other element. */
export function placeOf(element: Element | null): Place | null {
  const numbers = /^quantity-(\d+)-(\d+)$/.exec(element?.id ?? '');
  return numbers && { column: Number(numbers[1]), row: Number(numbers[2]) };
}
