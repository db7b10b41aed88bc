import { computed, Directive, input, linkedSignal } from '@angular/core';
import { checkedItems, CoreFilterModal, type SelectionResult } from './core-filter.modal';
import type { Selectable, SelectionRow } from './selection';

/** No more records than these can be compared. */
const COMPARED = 3;

/** A selection dialog whose records stand under no headings. */
@Directive()
export abstract class FlatFilterModal<
  Item extends Selectable,
  Result = SelectionResult<Item>,
> extends CoreFilterModal<Item, Item, Result> {
  /** The records are ticked to be compared. */
  readonly isEvolutionReport = input(false);

  protected abstract readonly label: keyof Item;
  protected readonly groups = computed(() => [{ title: '', rows: this.toRows(this.items(), this.label) }]);
  private readonly totalItemsSelected = linkedSignal(() => this.filterItems().length);

  override readonly hasSelectAll = computed(() => !this.isEvolutionReport());
  override readonly hasReturn = true;

  override isDisabled({ checked }: SelectionRow<Item>): boolean {
    return this.isEvolutionReport() && !checked() && this.totalItemsSelected() === COMPARED;
  }

  /** A comparison has a text of its own. */
  protected headingFor(key: string): string {
    return this.isEvolutionReport() ? `${key}_comparison` : key;
  }

  protected override toggle(row: SelectionRow<Item>): void {
    super.toggle(row);
    this.totalItemsSelected.set(checkedItems(this.groups()).length);
  }
}
