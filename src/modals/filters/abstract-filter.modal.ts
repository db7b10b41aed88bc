import { computed, Directive, inject, input, linkedSignal } from '@angular/core';
import { BulkWork } from '@/util/filters/bulk-work';
import type { FilterItem } from '@/util/filters/filter-item';
import { onRepeatedBackButton } from '@/util/navigation/back-button';
import { DialogRef } from '@/util/navigation/dialog-ref';

/** What a filter dialog closes with. How it tells "no change" from "nothing chosen" is each dialog's own matter. */
export interface FilterDialogResult<Item> {
  readonly selected: readonly (Item | null)[] | null;
}

/** What the filter dialogs have in common: the opener's choice comes in, and a choice goes back. */
@Directive()
export abstract class AbstractFilterModal<Item = FilterItem> {
  /** The opener's present choice. Its items are the opener's own. */
  readonly selected = input<Item | readonly (Item | null)[] | null>();
  /** On the web: beside "Save" stands "Cancel", and every way out but the first changes nothing. */
  readonly saveAndCloseButtons = input(false);
  readonly dialog = inject<DialogRef<FilterDialogResult<Item>>>(DialogRef);

  protected readonly given = computed(() => asList(this.selected()));
  /** The choice as it stands in the dialog. */
  protected readonly filters = linkedSignal(() => this.given());

  constructor() {
    const bulkWork = inject(BulkWork);
    onRepeatedBackButton(() => {
      if (!bulkWork.isRunning()) this.closeModal();
    });
  }

  /** Hands the choice back. */
  protected apply(): void {
    void this.dialog.close({ selected: this.filters() });
  }

  /** Leaves the dialog by any other way. */
  protected closeModal(): void {
    if (this.saveAndCloseButtons()) void this.dialog.close({ selected: null });
    else this.apply();
  }
}

function asList<Item>(
  selected: Item | readonly (Item | null)[] | null | undefined,
): readonly (Item | null)[] {
  return Array.isArray(selected) ? selected : [(selected as Item) ?? null];
}
