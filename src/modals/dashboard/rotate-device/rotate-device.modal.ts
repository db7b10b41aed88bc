/*
 * Shows the advice with a checkbox and two ways out. The footer button remembers the checkbox
 * before it closes, while the card's own close leaves the storage untouched. This class only
 * writes the mark and doesn't read it.
 */
import { Component, inject, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { DialogCard } from '@/modals/dialog-card/dialog-card';
import { StorageService } from '@/providers/storage/storage.service';
import { DialogRef } from '@/util/navigation/dialog-ref';

/** Advises to turn the phone for a wide table, until the user has read it once and for all. */
@Component({
  selector: 'modal-rotate-device',
  imports: [DialogCard, PMIcon, TranslatePipe],
  template: `
    <dialog-card
      [heading]="'home.rotate_device' | translate"
      [message]="'home.rotate_device_desc' | translate"
      (onClose)="closeModal()"
    >
      <pm-icon icon src="Iconly/Light/80/IconCircle" />
      <label class="pm-choice pm-label">
        <input #box type="checkbox" [checked]="isLast()" (change)="isLast.set(box.checked)" />
        {{ 'common.not_show_again_' | translate }}.
      </label>
      <button footer type="button" class="pm-button wide" (click)="closeAndConfirm()">
        <pm-icon src="Iconly/Light/Close Square" />
        <span class="pm-caps">{{ 'common.close' | translate }}</span>
      </button>
    </dialog-card>
  `,
})
export class RotateDeviceModal {
  readonly dialog = inject(DialogRef);

  private readonly storage = inject(StorageService);

  /**
   * Ticked from the start, so pressing the button stores the mark unless the user unticks the box.
   */
  protected readonly isLast = signal(true);

  protected closeModal(): void {
    void this.dialog.close();
  }

  /**
   * Waits for the storage before closing, so if the write fails the dialog stays open. With the
   * box unticked nothing is written, and a mark stored earlier isn't taken back.
   */
  protected async closeAndConfirm(): Promise<void> {
    if (this.isLast()) await this.storage.setShowClue('ROTATE_DEVICE', true);
    this.closeModal();
  }
}
