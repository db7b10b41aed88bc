import { Component, inject, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import type { CompareResult } from '@/interfaces/photos/photo-results';
import { dialogForm } from '@/util/dialog/dialog-form';
import { onBackButton } from '@/util/navigation/back-button';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { PhotoswipeService } from '@/util/photos/photoswipe.service';

/** A store's last look at its photo, below the task's own, before the opener sends it. */
@Component({
  selector: 'modal-compare-photo',
  imports: [IonIcon, PhotoTileComponent, TranslatePipe],
  templateUrl: './compare-photo.modal.html',
  styleUrl: './compare-photo.modal.scss',
  host: { '[attr.data-form]': 'form()' },
})
export class ComparePhotoModal {
  /** Each an address or a data URL. */
  readonly manualPhoto = input.required<string>();
  readonly evidence = input.required<string>();

  readonly dialog = inject<DialogRef<CompareResult>>(DialogRef);
  private readonly viewer = inject(PhotoswipeService);
  protected readonly form = dialogForm(() => 'list');

  constructor() {
    // A photo that was just taken is not lost by a slip of the thumb.
    onBackButton(() => undefined);
  }

  protected openImage(src: string): void {
    void this.viewer.openImage([{ src }]);
  }

  protected closeModal(action: CompareResult['action']): void {
    void this.dialog.close({ manualPhoto: this.manualPhoto(), evidence: this.evidence(), action });
  }
}
