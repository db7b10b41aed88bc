import { inject, Injectable } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
import type { ChecklistItemDraft } from '@/interfaces/shipments/checklist-item';
import { ChecklistItemService } from '@/providers/shipments/checklist-item.service';
import { PNGConverterService } from '@/util/photos/png-converter.service';
import { ItemEditingService } from '@/util/shipments/item-editing.service';
import { ITEM_CREATED, ITEM_NOT_SAVED, NAME_TAKEN } from '@/util/shipments/library-texts';
import { EMPTY_IMAGE, type ItemRow } from './item-row';
import { LibraryNotices } from './library-notices';

/** Stores the rows as their fields are left. The saves of one row go in turn, so a new one is created once. */
@Injectable()
export class RowSaves {
  private readonly server = inject(ChecklistItemService);
  private readonly editing = inject(ItemEditingService);
  private readonly notices = inject(LibraryNotices);

  /** The server stores no drawings. Without the picture an item is created all the same. */
  private readonly emptyImg = inject(PNGConverterService)
    .convert(EMPTY_IMAGE)
    .catch(() => '');
  /** The last save of each row that has one under way. */
  private readonly running = new Map<ItemRow, Promise<boolean>>();
  /** The row that is being typed in. */
  private selectedItem: ItemRow | null = null;

  selectItem(row: ItemRow): void {
    this.selectedItem = row;
  }

  leaveItem(row: ItemRow): void {
    // An alert takes the focus and gives it back. Were that leaving, each failed save would start the next.
    if (this.notices.isAlerting) return;
    this.selectedItem = null;
    void this.trySaveItem(row);
  }

  /** False when the user has been told why the row is not stored. A row without a name has nothing to store. */
  trySaveItem(row: ItemRow): Promise<boolean> {
    const save: Promise<boolean> = (this.running.get(row) ?? Promise.resolve(true))
      .then(async (wasSaved) => (row.item().name && row.hasChange() ? this.saveItem(row) : wasSaved))
      .finally(() => {
        if (this.running.get(row) === save) this.running.delete(row);
      });
    this.running.set(row, save);
    return save;
  }

  /** Repeats the failed saves of chosen rows and waits for all; true when none fails. */
  async finish(rows: readonly ItemRow[]): Promise<boolean> {
    // In Safari a press on a button leaves no field.
    if (this.selectedItem) this.leaveItem(this.selectedItem);
    for (const row of rows) if (row.checked() && !this.running.has(row)) void this.trySaveItem(row);
    return (await Promise.all(this.running.values())).every(Boolean);
  }

  private async saveItem(row: ItemRow): Promise<boolean> {
    // What is typed from now on belongs to the next save, which checks its name.
    const typed = { ...row.item(), checked: row.checked() };
    try {
      if (!(await this.validName(row, typed.name ?? ''))) return false;
      if (typed.id) await this.server.update(typed.id, { ...typed, resource: '' });
      else await this.create(row, typed);
      row.stored = typed;
      return true;
    } catch {
      this.notices.alert(ITEM_NOT_SAVED);
      return false;
    }
  }

  private async create(row: ItemRow, typed: ChecklistItemDraft): Promise<void> {
    const { id } = recordOf(await this.server.create({ ...typed, resource: await this.emptyImg }));
    row.change({ id });
    this.notices.success(ITEM_CREATED);
  }

  private async validName(row: ItemRow, name: string): Promise<boolean> {
    if (name === row.stored.name || !(await this.editing.isNameTaken(name, row.id()))) return true;
    if (row.item().name === name) row.change({ name: '' });
    this.notices.alert(NAME_TAKEN);
    return false;
  }
}
