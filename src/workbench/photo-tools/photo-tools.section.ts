/*
 * Opens the same drawing dialog in two ways, through the shared opener buttons. Both prepare the
 * picture first and pass it as a parameter, and both turn off dismissal by the backdrop, so a
 * stray click beside the canvas doesn't discard a drawing.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PhotoChoiceService } from '@/util/photos/photo-choice.service';
import { encodeAsJpeg, loadPicture } from '@/util/photos/picture';
import { Openers } from '../openers';

/** The drawing dialog on a chosen file, unreduced as no page hands it over, and as a signature pad. */
@Component({
  selector: 'workbench-photo-tools',
  imports: [Openers],
  template: '<workbench-openers [dialogs]="dialogs" />',
  styles: ':host { display: block; max-height: 50vh; overflow: hidden; overflow-wrap: anywhere }',
})
export class PhotoToolsSection {
  private readonly navigation = inject(NavigationService);
  private readonly photos = inject(PhotoChoiceService);

  protected readonly dialogs = {
    Draw: async () =>
      this.navigation.openDialog(
        'DrawingPhotoModal',
        { photo: await this.photo() },
        { backdropDismiss: false },
      ),
    // The background is loaded and encoded before the dialog opens, so a failed load rejects here
    // and no dialog appears.
    Sign: async () => {
      const photo = encodeAsJpeg(await loadPicture('assets/imgs/bg-white.svg'));
      const params = { photo, width: 328, height: 138, signatureMode: true };
      return this.navigation.openDialog('DrawingPhotoModal', params, { backdropDismiss: false });
    },
  };

  private async photo(): Promise<string> {
    // A null or undefined choice becomes an empty string, which keeps the photo parameter a
    // string.
    return (await this.photos.fromGallery({ unchanged: true })) ?? '';
  }
}
