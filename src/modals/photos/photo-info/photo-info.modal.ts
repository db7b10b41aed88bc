/*
 * Gives PhotoDetails a dialog frame of its own, for the picture and size that the photo viewer
 * hands over when it does not run on the web.
 */
import { Component, inject, input } from '@angular/core';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { DialogRef } from '@/util/navigation/dialog-ref';
import type { GalleryImage } from '@/util/photos/gallery-image';
import { PhotoDetails } from '@/modals/photos/photo-viewer/photo-details';
import type { PictureSize } from '@/modals/photos/photo-viewer/photo-stage';

/** On a phone: what is known of the picture that the viewer shows. */
@Component({
  selector: 'photo-info',
  imports: [DialogFrame, PhotoDetails],
  templateUrl: './photo-info.modal.html',
  styles: 'pm-dialog { --dialog-padding: 0 }',
})
export class PhotoInfoModal {
  readonly image = input.required<GalleryImage>();
  /**
   * Null while the size is unknown. The viewer passes the value it has at the moment of opening.
   */
  readonly size = input<PictureSize | null>(null);

  readonly dialog = inject(DialogRef);
}
