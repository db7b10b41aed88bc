import { computed, type Signal, signal, type WritableSignal } from '@angular/core';
import type { ChecklistItemDraft } from '@/interfaces/shipments/checklist-item';
import type { OfferedItem } from '@/util/shipments/library-choice';

const TYPED = ['name', 'code', 'value', 'observation'] as const;

const BLANK: ChecklistItemDraft = {
  id: null,
  name: '',
  code: '',
  value: null,
  observation: '',
};

/** A line of the table: an item of the library, or one that becomes it with its first save. */
export class ItemRow {
  /** As it is on the screen. The dialog of the photos changes it too. */
  readonly item: WritableSignal<ChecklistItemDraft>;
  /** Whether the user wants it in the shipment; null where they have left that as it is. */
  readonly mark: WritableSignal<boolean | null>;
  readonly checked: Signal<boolean>;
  /** It was added on this page, whether it is stored by now or not. */
  readonly isNew: boolean;
  readonly id = computed(() => this.item().id ?? null);
  /** As the server has it, so that what a failed save has left differs until another succeeds. */
  stored: ChecklistItemDraft;
  /** By which it may have been created, though no answer has come. */
  unansweredName?: string;

  constructor(offered?: OfferedItem) {
    this.isNew = !offered;
    this.mark = signal(offered ? null : true);
    this.checked = computed(() => this.mark() ?? !!offered?.checked);
    this.stored = offered?.item ?? BLANK;
    this.item = signal(this.stored);
  }

  /** Takes over what others have saved meanwhile. What was typed stays. */
  follow(stored: ChecklistItemDraft): void {
    const typed = TYPED.filter((field) => this.item()[field] !== this.stored[field]);
    const entries = typed.map((field) => [field, this.item()[field]]);
    this.stored = stored;
    this.item.set({ ...stored, ...Object.fromEntries(entries) });
  }

  change(fields: ChecklistItemDraft): void {
    this.item.update((item) => ({ ...item, ...fields }));
  }

  hasChange(): boolean {
    return TYPED.some((field) => this.item()[field] !== this.stored[field]);
  }
}
