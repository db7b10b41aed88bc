/*
 * Shows one material in a dialog, after bringing both kinds of input to one flat shape with a
 * quantity.
 */
import { Component, computed, inject, input } from '@angular/core';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import type { ChecklistItem } from '@/interfaces/shipments/checklist-item';
import type { ChecklistStoreItem } from '@/interfaces/shipments/checklist-store-item';
import { CurrencyFormatPipe } from '@/pipes/currency-format.pipe';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { DialogRef } from '@/util/navigation/dialog-ref';

/** Shows one material: of the library, or as a store gets it, with its quantity. */
@Component({
  selector: 'modal-checklists-item-info',
  imports: [CurrencyFormatPipe, DialogFrame, PhotoTileComponent],
  templateUrl: './checklist-info-item.modal.html',
  styles: 'pm-dialog { --dialog-width: 478px }',
})
export class ChecklistInfoItemModal {
  readonly item = input.required<ChecklistStoreItem | ChecklistItem>();
  readonly dialog = inject<DialogRef>(DialogRef);

  /**
   * A store's line wraps the material in 'item', which tells the two kinds apart. A line with
   * quantity '12' gives the material's own fields and the number 12; a library item has no line
   * and gets 0.
   */
  protected readonly shown = computed(() => {
    const given = this.item();
    return 'item' in given ? { ...given.item, quantity: Number(given.quantity) } : { ...given, quantity: 0 };
  });
}
