import { computed, signal } from '@angular/core';
import type { ChecklistStoreItem } from '@/interfaces/shipments/checklist-store-item';

/** An item line that is about to be sent again, and how many units of it. */
export class ResentItem {
  /** The units that have not come, and those that have come damaged. */
  readonly most: number;
  /** The content of its field. */
  readonly text = signal('');

  readonly sendQuantity = computed(() => Number(this.text().replace(/\D/g, '')));
  readonly isTooFew = computed(() => this.sendQuantity() < 1);
  readonly isTooMany = computed(() => this.sendQuantity() > this.most);
  readonly isValid = computed(() => !this.isTooFew() && !this.isTooMany());

  constructor(readonly record: ChecklistStoreItem) {
    const { receivedQuantity, defectiveQuantity } = record.lastStatus;
    this.most = Math.max(0, record.quantity - Number(receivedQuantity) + Number(defectiveQuantity));
    this.text.set(String(this.most));
  }

  add(units: 1 | -1): void {
    this.text.set(String(Math.max(0, this.sendQuantity() + units)));
  }
}
