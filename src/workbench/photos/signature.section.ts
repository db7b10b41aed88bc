/*
 * Opens the drawing dialog for a signature through the shared opener button, whose output shows
 * what the dialog returned.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '@/util/navigation/navigation.service';
import { encodeAsJpeg, loadPicture } from '@/util/photos/picture';
import { Openers } from '../openers';

/** The drawing dialog as a signature pad. */
@Component({
  selector: 'workbench-signature',
  imports: [Openers],
  template: '<workbench-openers [dialogs]="dialogs" />',
  styles: ':host { display: block; max-height: 50vh; overflow: hidden; overflow-wrap: anywhere }',
})
export class SignatureSection {
  private readonly navigation = inject(NavigationService);

  protected readonly dialogs = {
    Sign: async () => {
      // The picture must be loaded and encoded before it can be passed on; the dialog opens only
      // once this has succeeded. Dismissal by the backdrop is off, so a stray click doesn't lose
      // the signature.
      const photo = encodeAsJpeg(await loadPicture('assets/imgs/bg-white.svg'));
      const params = { photo, width: 328, height: 138, signatureMode: true };
      return this.navigation.openDialog('DrawingPhotoModal', params, { backdropDismiss: false });
    },
  };
}
