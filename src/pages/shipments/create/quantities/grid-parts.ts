import { computed, signal } from '@angular/core';
import type { ShipmentStoreEntry } from '@/interfaces/shipments/checklist';
import type { ChecklistItem } from '@/interfaces/shipments/checklist-item';
import type { Numeric } from '@/interfaces/shipments/numeric';

/** How many units of one item go to one store. */
export class QuantityCell {
  /** The digits as they were typed, or else a number. It is empty only while it has the focus. */
  readonly quantity = signal<Numeric>(0);
  /** What the server has. */
  stored = 0;

  get units(): number {
    return Number(this.quantity()) || 0;
  }

  get isUnsent(): boolean {
    return this.units !== this.stored;
  }
}

/** An item, with a cell for every store of the shipment. */
export class ItemColumn {
  private readonly stores: ReadonlyMap<number, QuantityCell>;

  readonly value: number;
  readonly totalQty = computed(() => this.cells.reduce((sum, { units }) => sum + units, 0));
  readonly totalValue = computed(() => this.totalQty() * this.value);

  /** The cells that `former` has for these stores are taken over. */
  constructor(
    readonly item: ChecklistItem,
    stores: readonly ShipmentStoreEntry[],
    former?: ItemColumn,
  ) {
    this.value = Number(item.value) || 0;
    this.stores = new Map(stores.map(({ store_id: id }) => [id, former?.find(id) ?? new QuantityCell()]));
  }

  get cells(): QuantityCell[] {
    return [...this.stores.values()];
  }

  find(storeId: number): QuantityCell | undefined {
    return this.stores.get(storeId);
  }

  cellOf({ store_id }: ShipmentStoreEntry): QuantityCell {
    const cell = this.find(store_id);
    if (!cell) throw new Error(`The store ${store_id} is not in the grid`);
    return cell;
  }
}

/** A store, with its cell of every item. */
export class StoreRow {
  readonly cells: readonly QuantityCell[];
  readonly value_store = computed(() =>
    this.cells.reduce((sum, { units }, column) => sum + units * this.columns[column].value, 0),
  );

  constructor(
    readonly store: ShipmentStoreEntry,
    private readonly columns: readonly ItemColumn[],
  ) {
    this.cells = columns.map((column) => column.cellOf(store));
  }
}
