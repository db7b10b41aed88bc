import { inject, Injectable, type WritableSignal } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
import type { ChecklistItemDraft } from '@/interfaces/shipments/checklist-item';
import { ChecklistItemService } from '@/providers/shipments/checklist-item.service';
import { FileChoiceService } from '@/util/file/file-choice.service';
import { NavigationService } from '@/util/navigation/navigation.service';

/** The steps of editing a library item that the table and the dialogs share. */
@Injectable({ providedIn: 'root' })
export class ItemEditingService {
  private readonly server = inject(ChecklistItemService);
  private readonly files = inject(FileChoiceService);
  private readonly navigation = inject(NavigationService);

  /** By any item but the one with that id: the server finds a name whatever its case. */
  async isNameTaken(name: string, itemId: number | null | undefined): Promise<boolean> {
    return recordOf(await this.server.getChecklistItemsValid({ name })).some(({ id }) => id !== itemId);
  }

  /** The chosen file as a data URL, neither reduced nor re-encoded. Call it within the press. */
  async choosePhoto(): Promise<string | undefined> {
    return (await this.files.chooser({ types: ['image/png', 'image/jpeg'] }))?.fileData;
  }

  /** Waits until the dialog of the photos is closed, which has made its changes in `item`. */
  async openPhotos(itemId: number, item: WritableSignal<ChecklistItemDraft>): Promise<void> {
    const photo = item().resource || item().photo || '';
    await this.navigation.openDialog(
      'ChecklistItemDetailModal',
      { itemId, item, photo, indexDetail: null },
      { backdropDismiss: false },
    );
  }
}
