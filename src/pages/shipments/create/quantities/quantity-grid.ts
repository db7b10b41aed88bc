import { computed, linkedSignal, signal } from '@angular/core';
import type {
  ChecklistDetail,
  ChecklistQuantities,
  ShipmentStoreEntry,
  StoreQuantities,
} from '@/interfaces/shipments/checklist';
import type { ChecklistItem } from '@/interfaces/shipments/checklist-item';
import type { SpreadsheetImportResult } from '@/interfaces/shipments/spreadsheets';
import { compareItemsNumber, compareItemsString, type SortOrder } from '@/util/sort/sort';
import { StoreFilter } from '@/util/stores/store-filter';
import { ItemColumn, type QuantityCell, StoreRow } from './grid-parts';

const SHORTEST_SEARCH = 3;

export type SortColumn = 'store_code' | 'store_name' | 'value_store';

/** The shipment's stores by its items. What the server has not taken yet outlives every reload. */
export class QuantityGrid {
  private readonly columns = signal<readonly ItemColumn[]>([]);
  private readonly storesItemsUnfiltered = signal<readonly StoreRow[]>([]);
  private readonly shownRows = linkedSignal(() => {
    this.filter.timesCleared();
    return this.storesItemsUnfiltered().filter(({ store }) => this.admits(store));
  });
  private readonly sortedBy = signal<SortColumn | ''>('');
  /** The ids of the items that the server has. Any other has come by an import, and is stored with the quantities. */
  private storedItems: ReadonlySet<number> = new Set();

  readonly filter = new StoreFilter(SHORTEST_SEARCH);
  readonly itemList = this.columns.asReadonly();
  /** The rows that are shown. */
  readonly storesItems = this.shownRows.asReadonly();
  /** All, whatever the filter hides. */
  readonly storeList = signal<readonly ShipmentStoreEntry[]>([]);
  readonly columnOrderItem = this.sortedBy.asReadonly();
  readonly checklistTotalValue = computed(() =>
    this.itemList().reduce((sum, column) => sum + column.totalValue(), 0),
  );

  get hasSomethingToSend(): boolean {
    if (!this.storeList().length || !this.itemList().length) return false;
    return this.itemList().some((column) => !this.storedItems.has(column.item.id) || hasUnsentCells(column));
  }

  /**
   * Takes over what others have saved meanwhile. Gives the names of the items and stores that are gone with quantities
   * that were not sent.
   */
  load(
    { items, stores }: Pick<ChecklistDetail, 'items' | 'stores'>,
    saved: readonly StoreQuantities[],
  ): string[] {
    const held = this.itemList().map(({ item }) => item);
    const stored = idsOf(items);
    const imported = held.filter(({ id }) => !this.storedItems.has(id) && !stored.has(id));
    const all = [...items, ...imported];
    const lost = this.unsentOutside(all, stores);
    this.storedItems = stored;
    // Where only quantities have changed, the rows stay as they are sorted.
    if (JSON.stringify([all, stores]) !== JSON.stringify([held, this.storeList()])) {
      this.storeList.set(stores);
      this.setItems(all);
      // A group that has left the shipment is not offered any more, but would still filter.
      if (!stores.some((store) => this.admits(store))) this.filter.clearFilters();
    }
    this.follow(saved);
    return lost;
  }

  /** New items begin with empty cells; without them a 0 in the sheet leaves its cell as it is. */
  takeImport({ items, stores = [] }: SpreadsheetImportResult): void {
    if (items) {
      this.setItems(items);
      for (const cell of this.cells()) cell.quantity.set(0);
    }
    for (const [cell, units] of this.unitsByCell(stores)) cell.quantity.set(units);
  }

  drop(item: ChecklistItem): void {
    this.setItems(this.itemList().flatMap((column) => (column.item.id === item.id ? [] : column.item)));
  }

  /** Hands `put` every cell, those of hidden stores too. What changes while it is under way stays unsent. */
  async send(put: (body: ChecklistQuantities) => Promise<unknown>): Promise<void> {
    const sent = this.cells().map((cell) => ({ cell, units: cell.units }));
    const stores = this.storeList().map((store) => ({
      id: store.store_id,
      items: this.itemList().map((column) => ({
        id: column.item.id,
        quantity: column.cellOf(store).quantity() || 0,
      })),
    }));
    const sentItems = idsOf(this.itemList().map(({ item }) => item));
    await put({ stores });
    for (const { cell, units } of sent) cell.stored = units;
    this.storedItems = sentItems;
  }

  /** Sorts once: a row does not move while it is typed in. A sort under a filter ends with that filter. */
  sortBy(column: SortColumn, order: SortOrder): void {
    const compare = (column === 'value_store' ? compareItemsNumber : compareItemsString)(column, order);
    const sorted = this.storesItems()
      .map((row) => ({ ...row.store, value_store: row.value_store(), row }))
      .sort(compare)
      .map(({ row }) => row);
    this.sortedBy.set(column);
    if (this.filter.isInForce()) this.shownRows.set(sorted);
    else this.storesItemsUnfiltered.set(sorted);
  }

  private follow(saved: readonly StoreQuantities[]): void {
    const units = this.unitsByCell(saved);
    for (const cell of this.cells()) {
      const { isUnsent } = cell;
      cell.stored = units.get(cell) ?? 0;
      if (!isUnsent) cell.quantity.set(cell.stored);
    }
  }

  private unsentOutside(items: readonly ChecklistItem[], stores: readonly ShipmentStoreEntry[]): string[] {
    const itemIds = idsOf(items);
    const storeIds = new Set(stores.map(({ store_id }) => store_id));
    const columns = this.itemList().filter(({ item }) => !itemIds.has(item.id));
    const rows = this.storesItemsUnfiltered().filter(({ store }) => !storeIds.has(store.store_id));
    return [
      ...columns.filter(hasUnsentCells).map(({ item }) => item.name),
      ...rows.filter(hasUnsentCells).map(({ store }) => store.store_name),
    ];
  }

  private setItems(items: readonly ChecklistItem[]): void {
    const former = this.columnsById();
    const columns = items.map((item) => new ItemColumn(item, this.storeList(), former.get(item.id)));
    this.columns.set(columns);
    this.storesItemsUnfiltered.set(this.storeList().map((store) => new StoreRow(store, columns)));
  }

  /** The quantities above 0, of the items and stores that the grid has. */
  private unitsByCell(stores: readonly StoreQuantities[]): ReadonlyMap<QuantityCell, number> {
    const columns = this.columnsById();
    const units = new Map<QuantityCell, number>();
    for (const store of stores) {
      for (const { id, quantity } of store.items) {
        const cell = columns.get(id)?.find(store.id);
        if (cell && Number(quantity) > 0) units.set(cell, Number(quantity));
      }
    }
    return units;
  }

  private columnsById(): ReadonlyMap<number, ItemColumn> {
    return new Map(this.itemList().map((column) => [column.item.id, column]));
  }

  private cells(): QuantityCell[] {
    return this.itemList().flatMap(({ cells }) => cells);
  }

  private admits(store: ShipmentStoreEntry): boolean {
    const group = this.filter.selectedGroup();
    return (
      this.filter.admits(store, [store.store_name, store.store_code, store.address]) &&
      (group === null || store.groups.includes(group))
    );
  }
}

function idsOf(items: readonly ChecklistItem[]): ReadonlySet<number> {
  return new Set(items.map(({ id }) => id));
}

function hasUnsentCells({ cells }: ItemColumn | StoreRow): boolean {
  return cells.some(({ isUnsent }) => isUnsent);
}
