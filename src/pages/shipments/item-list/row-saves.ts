import { inject, Injectable } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
import { statusOf } from '@/http-service/server-error';
import type { ChecklistItemDraft } from '@/interfaces/shipments/checklist-item';
import { ChecklistItemService } from '@/providers/shipments/checklist-item.service';
import { NoticeService } from '@/util/notice/notice.service';
import { emptyImage } from '@/util/shipments/empty-image';
import { ItemEditingService } from '@/util/shipments/item-editing.service';
import { ITEM_CREATED, ITEM_NOT_SAVED, NAME_TAKEN } from '@/util/shipments/library-texts';
import type { ItemRow } from './item-row';

/** Stores the rows as their fields are left. The saves of one row go in turn, so a new one is created once. */
@Injectable()
export class RowSaves {
  private readonly server = inject(ChecklistItemService);
  private readonly editing = inject(ItemEditingService);
  private readonly notice = inject(NoticeService);

  /** The last save of each row that has one under way. */
  private readonly running = new Map<ItemRow, Promise<boolean>>();
  /** The row that is being typed in. */
  private selectedItem: ItemRow | null = null;

  constructor() {
    // Where its code does not come, a toast becomes a dialog, which would take the focus from the row.
    import('@/util/notice/toasts').catch(() => undefined);
  }

  selectItem(row: ItemRow): void {
    this.selectedItem = row;
  }

  leaveItem(row: ItemRow): void {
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

  /** Repeats the failed saves of chosen rows and waits for all; true when none fails and none lacks its name. */
  async finish(rows: readonly ItemRow[]): Promise<boolean> {
    // In Safari a press on a button leaves no field.
    if (this.selectedItem) this.leaveItem(this.selectedItem);
    for (const row of rows) if (row.checked() && !this.running.has(row)) void this.trySaveItem(row);
    if (!(await Promise.all(this.running.values())).every(Boolean)) return false;
    // A name that is taken has been emptied, and what else was typed in its row would go without a word.
    const isNameless = (row: ItemRow) => row.checked() && !row.item().name && row.hasChange();
    if (!rows.some(isNameless)) return true;
    this.notice.feedbackByKey('common.warning', 'common.required_fields');
    return false;
  }

  /** A save replaces the whole item, also what others have changed in it meanwhile. */
  async follow(row: ItemRow): Promise<void> {
    const [id, name] = [row.id(), row.unansweredName];
    if (id) row.follow(recordOf(await this.server.get(id)));
    else if (name) {
      const [created] = recordOf(await this.server.getChecklistItemsValid({ name }));
      if (created) row.follow(created);
    }
  }

  private async saveItem(row: ItemRow): Promise<boolean> {
    try {
      await this.follow(row);
      // The save before was stored, and only its answer lost.
      if (!row.hasChange()) return true;
      // What is typed from now on belongs to the next save, which checks its name.
      const typed = { ...row.item(), checked: row.checked(), resource: '' };
      if (!(await this.validName(row, typed.name ?? ''))) return false;
      if (typed.id) await this.server.update(typed.id, typed);
      else await this.create(row, typed);
      row.stored = typed;
      return true;
    } catch {
      this.tellFailure(ITEM_NOT_SAVED);
      return false;
    }
  }

  private async create(row: ItemRow, typed: ChecklistItemDraft): Promise<void> {
    const resource = await emptyImage();
    try {
      row.change({ id: recordOf(await this.server.create({ ...typed, resource })).id });
    } catch (error) {
      if (!statusOf(error)) row.unansweredName = typed.name;
      throw error;
    }
    // The row is still being typed in, so this must not take the focus.
    this.notice.showToast(ITEM_CREATED[1]);
  }

  private async validName(row: ItemRow, name: string): Promise<boolean> {
    if (name === row.stored.name || !(await this.editing.isNameTaken(name, row.id()))) return true;
    if (row.item().name === name) row.change({ name: '' });
    this.tellFailure(NAME_TAKEN);
    return false;
  }

  /**
   * A dialog takes the focus, so it is only for when no row is being typed in. It is one that shows at once: its code
   * came with the first page.
   */
  private tellFailure([title, message]: readonly [title: string, message: string]): void {
    if (this.selectedItem) this.notice.showToast(message, 5000);
    else this.notice.showFeedback(title, message, 'error');
  }
}
