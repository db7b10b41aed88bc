import { computed, Directive, inject, input, linkedSignal, type Signal, signal } from '@angular/core';
import type { FilterId } from '@/interfaces/filter-id';
import { DialogRef } from '@/util/navigation/dialog-ref';
import type { SelectionDialog } from './core-filter-frame/core-filter-frame.component';
import { type Selectable, type SelectionGroup, SelectionRow, type SelectionTexts } from './selection';

export interface SelectionResult<Item> {
  readonly items: readonly Item[];
}

/**
 * What the dialogs have in common in which a user ticks records that the opener has fetched. Left without a
 * confirmation they return nothing, and the opener keeps its choice.
 */
@Directive()
export abstract class CoreFilterModal<Item extends Selectable, Given, Result> implements SelectionDialog {
  /** The records, or the groups that hold them, in the order in which they are shown. */
  readonly items = input<readonly Given[]>([]);
  /** The ids of the records that are chosen at first. */
  readonly filterItems = input<readonly FilterId[]>([]);
  readonly dialog = inject<DialogRef<Result>>(DialogRef);

  abstract readonly texts: Signal<SelectionTexts>;
  /** The whole list. */
  protected abstract readonly groups: Signal<readonly SelectionGroup<Item>[]>;

  /** As texts: openers write the same id now as a number, now as a text. */
  private readonly givenIds = computed(() => new Set(this.filterItems().map(String)));

  readonly searchText = signal('');
  /** What the search leaves of the list. */
  readonly shown = computed(() => {
    const text = this.searchText().toLowerCase();
    if (!text.trim()) return this.groups();
    return this.groups()
      .map((group) => this.search(group, text))
      .filter(({ rows }) => rows.length);
  });
  readonly hasSearch = computed(() => this.items().length > 1);

  /** Follows taps on its own row only. At first it compares the counts. */
  readonly selectAllChecked = linkedSignal(() => {
    const { length } = this.filterItems();
    return length > 0 && length === rowsOf(this.groups()).length;
  });
  readonly hasSelectAll: Signal<boolean> = signal(true);
  readonly selectAllDisabled: Signal<boolean> = signal(false);
  readonly hasReturn: boolean = false;
  readonly confirmButtonDisabled: Signal<boolean> = signal(false);

  select(row: SelectionRow<Item>): void {
    if (!this.isDisabled(row)) this.toggle(row);
  }

  /** Ticks or unticks what is shown. */
  selectAll(
    rows: readonly SelectionRow<Item>[] = rowsOf(this.shown()).filter((row) => !this.isDisabled(row)),
  ): void {
    this.selectAllChecked.update((checked) => !checked);
    for (const row of rows) row.checked.set(this.selectAllChecked());
  }

  /** Whether a row can be neither ticked nor unticked. */
  isDisabled(_row: SelectionRow<Item>): boolean {
    return false;
  }

  confirm(): void {
    void this.dialog.close(this.result());
  }

  closeModal(): void {
    void this.dialog.close();
  }

  protected abstract result(): Result;

  protected toggle({ checked }: SelectionRow<Item>): void {
    checked.update((isChecked) => !isChecked);
  }

  /** `text` is in lower case. */
  protected search(group: SelectionGroup<Item>, text: string): SelectionGroup<Item> {
    return { ...group, rows: group.rows.filter(({ label }) => label.toLowerCase().includes(text)) };
  }

  protected toRows(items: readonly Item[], label: keyof Item): readonly SelectionRow<Item>[] {
    return items.map((item) => new SelectionRow(item, String(item[label]), this.isGiven(item)));
  }

  /** Whether the opener gave a record as chosen. */
  protected isGiven({ id }: Item): boolean {
    return this.givenIds().has(String(id));
  }
}

export function rowsOf<Item>(groups: readonly SelectionGroup<Item>[]): readonly SelectionRow<Item>[] {
  return groups.flatMap(({ rows }) => rows);
}

export function checkedItems<Item>(groups: readonly SelectionGroup<Item>[]): readonly Item[] {
  return rowsOf(groups).flatMap(({ checked, item }) => (checked() ? [item] : []));
}
