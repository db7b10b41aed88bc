import { Component, inject, input, viewChild } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { ActionDirective } from '@/directives/action.directive';
import type { CropResult } from '@/interfaces/photos/photo-results';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { onBackButton } from '@/util/navigation/back-button';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { PhotoLibraryService } from '@/util/photos/photo-library.service';
import { CropStage } from './crop-stage';

const ZOOM_STEP = 0.1;

/** Lets the user frame the part of a photo that is kept. */
@Component({
  selector: 'modal-crop-photo',
  imports: [ActionDirective, CropStage, DialogFrame, IonIcon, TranslatePipe],
  templateUrl: './crop-photo.modal.html',
  styleUrl: './crop-photo.modal.scss',
})
export class CropPhotoModal {
  /** A data URL. */
  readonly photo = input.required<string>();
  /** Width by height. With it the box is fixed; without it the user gives it any shape. */
  readonly aspectRatio = input<number>();

  readonly dialog = inject<DialogRef<CropResult>>(DialogRef);
  private readonly library = inject(PhotoLibraryService);
  private readonly stage = viewChild.required(CropStage);

  constructor() {
    // Dragging the picture from the screen's edge is also a phone's gesture for going back.
    onBackButton(() => undefined);
  }

  ionViewDidEnter(): void {
    this.stage().start();
  }

  protected cancel(): void {
    void this.dialog.close({ croppedImage: '', cropped: false });
  }

  protected zoom(direction: 'in' | 'out'): void {
    this.stage().zoom(direction === 'in' ? ZOOM_STEP : -ZOOM_STEP);
  }

  protected rotate(): void {
    this.stage().rotate(90);
  }

  protected async save(): Promise<void> {
    const framed = this.stage().framedPart();
    if (!framed) return;
    await this.dialog.close({ croppedImage: await this.library.reduceQuality(framed), cropped: true });
  }
}
