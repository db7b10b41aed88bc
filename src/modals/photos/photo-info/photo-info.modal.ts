import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { DialogRef } from '@/util/navigation/dialog-ref';
import type { GalleryImage } from '@/util/photos/gallery-image';
import { PhotoDetails } from '@/modals/photos/photo-viewer/photo-details';
import type { PictureSize } from '@/modals/photos/photo-viewer/photo-stage';

/** On a phone: what is known of the picture that the viewer shows. */
@Component({
  selector: 'photo-info',
  imports: [IonContent, IonIcon, PhotoDetails, TranslatePipe],
  templateUrl: './photo-info.modal.html',
  styleUrl: './photo-info.modal.scss',
})
export class PhotoInfoModal {
  readonly image = input.required<GalleryImage>();
  readonly size = input<PictureSize | null>(null);

  readonly dialog = inject(DialogRef);
}
