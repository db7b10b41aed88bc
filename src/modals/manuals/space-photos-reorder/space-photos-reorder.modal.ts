/*
 * Works on one space out of a list that the opener passes with an index. A move becomes a new
 * order of that space's photos and goes straight to `TaskSyncService`, so closing has nothing left
 * to save. Closing hands back the same `spaces` array that came in.
 */
import { LowerCasePipe } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import { ReorderHandleComponent } from '@/components/reorder-list/reorder-handle.component';
import { type Move, moved, ReorderListComponent } from '@/components/reorder-list/reorder-list.component';
import { NormalizeNamePipe } from '@/pipes/normalize-name.pipe';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { Action } from '@/util/failure/action';
import type { SpacePhotoEntry } from '@/util/manuals/photo-entries';
import type { SpaceEntry } from '@/util/manuals/space-entry';
import { TaskSyncService } from '@/util/manuals/task-sync.service';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NavigationService } from '@/util/navigation/navigation.service';

/** Puts the tasks of a space in another order. Each move is saved at once. */
@Component({
  selector: 'modal-space-photos-reorder',
  imports: [
    DialogFrame,
    LowerCasePipe,
    NormalizeNamePipe,
    PhotoTileComponent,
    ReorderHandleComponent,
    ReorderListComponent,
    TranslatePipe,
  ],
  templateUrl: './space-photos-reorder.modal.html',
  styleUrl: './space-photos-reorder.modal.scss',
})
export class SpacePhotosReorderModal {
  readonly manualId = input.required<number>();
  readonly spaces = input.required<readonly SpaceEntry[]>();
  /**
   * A position in `spaces` counted from 0, not an id: 2 picks the third space.
   */
  readonly indexSpace = input.required<number>();

  readonly dialog = inject<DialogRef<{ readonly spacesManual: readonly SpaceEntry[] }>>(DialogRef);
  private readonly navigation = inject(NavigationService);
  private readonly sync = inject(TaskSyncService);
  private readonly saving = new Action({ coversScreen: true });

  protected readonly space = computed(() => this.spaces()[this.indexSpace()]);

  protected reorderPhotos(move: Move): void {
    // Read before the action starts, so that the manual and the space are those of the moment of
    // the move.
    const place = { manualId: this.manualId(), space: this.space() };
    // The new order is worked out from the photos as they stand when the action runs.
    void this.saving.run(() => this.sync.reorder(place, moved(place.space.photos(), move)));
  }

  /**
   * The names in `place` match the inputs of `SpacePhotosModal`. With `active: true` that dialog
   * builds no stored task, so nothing can be changed there, and its result is ignored here.
   */
  protected openPhotoSpaceDetails(indexPhoto: number, photo: SpacePhotoEntry): void {
    const place = { manualId: this.manualId(), spaces: this.spaces(), indexSpace: this.indexSpace() };
    void this.navigation.openDialog('SpacePhotosModal', { ...place, indexPhoto, photo, active: true });
  }

  protected closeModal(): void {
    void this.dialog.close({ spacesManual: this.spaces() });
  }
}
