import { Directive, input, output } from '@angular/core';
import type { Numeric } from '@/interfaces/shipments/numeric';
import type { QuantityCell } from '../grid-parts';
import type { QuantityGrid } from '../quantity-grid';
import { actionOf, type Exit, type Place, placeOf } from './grid-keys';

interface Field {
  readonly element: HTMLInputElement;
  readonly place: Place;
  readonly cell: QuantityCell;
}

/** On the grid's body: all that is typed in its fields, which have no listeners of their own. */
@Directive({
  selector: 'tbody[quantityFields]',
  host: {
    '(focusin)': 'addSelectedDiv($event)',
    '(click)': 'selectOnce()',
    '(focusout)': 'removeSelectedDiv()',
    '(keydown)': 'onKey($event)',
    '(keypress)': 'onlyNumbers($event)',
    '(input)': 'take()',
  },
})
export class QuantityFieldsDirective {
  readonly grid = input.required<QuantityGrid>({ alias: 'quantityFields' });
  /** A key asks for the focus to go there. */
  readonly moved = output<Place>();
  /** A key asks for the focus to leave the fields. */
  readonly left = output<Exit>();

  /** The rows may have changed by the time that it is left. */
  private focused: Field | null = null;
  private isSelected = false;

  /** Typing replaces the zero. */
  protected addSelectedDiv({ target }: Event): void {
    const element = target as HTMLInputElement;
    const place = placeOf(element);
    if (!place) return;
    const cell = this.grid().storesItems()[place.row].cells[place.column];
    this.focused = { element, place, cell };
    this.isSelected = false;
    if (!cell.units) write(this.focused, '');
  }

  /** The first click selects the number, so that typing replaces it too; the next ones place the caret. */
  protected selectOnce(): void {
    if (!this.isSelected) this.focused?.element.select();
    this.isSelected = true;
  }

  protected removeSelectedDiv(): void {
    if (this.focused?.cell.quantity() === '') write(this.focused, 0);
    this.focused = null;
  }

  protected onKey(event: KeyboardEvent): void {
    const { focused } = this;
    if (!focused) return;
    const grid = this.grid();
    const last = { column: grid.itemList().length - 1, row: grid.storesItems().length - 1 };
    const action = actionOf(event, focused.place, last);
    if (!action) return;
    event.preventDefault();
    event.stopPropagation();
    if (action.moveTo) this.moved.emit(action.moveTo);
    if (action.leave) this.left.emit(action.leave);
    if (action.add && focused.cell.units + action.add >= 0) {
      write(focused, focused.cell.units + action.add);
    }
  }

  protected onlyNumbers(event: KeyboardEvent): void {
    if (/\D/.test(event.key) && !event.metaKey) event.preventDefault();
  }

  /**
   * Pasting, deleting and most touch keyboards change a field without a key press. What is not one whole number then
   * leaves the cell as it was. A spreadsheet writes "1.200" for 1200.
   */
  protected take(): void {
    if (!this.focused) return;
    const { element, cell } = this.focused;
    const text = element.value.trim().replace(/\.(?=\d{3}(?!\d))/g, '');
    write(this.focused, /\D/.test(text) ? cell.quantity() : text);
  }
}

/** Also into the field, since the next key can come before the row is drawn again. */
function write({ element, cell }: Field, quantity: Numeric): void {
  cell.quantity.set(quantity);
  if (element.value !== String(quantity)) element.value = String(quantity);
}
