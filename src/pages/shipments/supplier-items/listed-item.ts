import { signal, type WritableSignal } from '@angular/core';
import type { ChecklistStoreItem } from '@/interfaces/shipments/checklist-store-item';

/** An item line with what the page changes of it, until the list is replaced. */
export class ListedItem {
  readonly id: number;
  /** Chosen to be sent again. */
  readonly checked = signal(false);
  /** All comments at first; once the thread has been open, those not read yet. */
  readonly totalComments: WritableSignal<number>;

  constructor(readonly record: ChecklistStoreItem) {
    this.id = record.id;
    this.totalComments = signal(record.totalComments);
  }

  get code(): string {
    return this.record.lastStatus.status.code;
  }
}
