import { Component, input } from '@angular/core';
import { CurrencyFormatPipe } from '@/pipes/currency-format.pipe';
import type { ItemColumn, StoreRow } from '../grid-parts';
import type { DrawnRange } from './drawn-range';
import { cellId } from './grid-keys';

/** A store's row. It is a component so that a key redraws this row alone; the table listens for all its fields. */
@Component({
  selector: 'tr[shipment-quantity-row]',
  imports: [CurrencyFormatPipe],
  template: `
    @let store = row().store;
    <td class="position">{{ index() + 1 }}</td>
    <td class="code">{{ store.store_code ? '#' + store.store_code : '-' }}</td>
    <th scope="row" class="store" [title]="store.store_name">
      <span>{{ store.store_name }}</span>
    </th>
    <td class="total number">{{ row().value_store() | currencyFormat }}</td>
    @if (drawn().before(); as before) {
      <td [colSpan]="before"></td>
    }
    @for (cell of drawn().of(row().cells); track cell) {
      @let column = drawn().before() + $index;
      <td class="quantity">
        <input
          inputmode="numeric"
          autocomplete="off"
          [id]="cellId({ column, row: index() })"
          [attr.aria-label]="columns()[column].item.name + ', ' + store.store_name"
          [value]="cell.quantity()"
        />
      </td>
    }
    <td [colSpan]="drawn().after() + 1"></td>
  `,
  host: { '[class.even]': 'index() % 2' },
})
export class QuantityRow {
  readonly row = input.required<StoreRow>();
  /** Among the rows that are shown. */
  readonly index = input.required<number>();
  readonly columns = input.required<readonly ItemColumn[]>();
  /** The columns that have a field. */
  readonly drawn = input.required<DrawnRange>();

  protected readonly cellId = cellId;
}
