import { Component, inject } from '@angular/core';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PhotoChoiceService } from '@/util/photos/photo-choice.service';
import { encodeAsJpeg, loadPicture } from '@/util/photos/picture';
import { samplePhoto } from '../look/sample-photos';
import { Openers } from '../openers';

/** The dialogs that work on a photo, each with a chosen file in its own size. */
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
    Sign: async () => {
      const photo = encodeAsJpeg(await loadPicture('assets/imgs/bg-white.svg'));
      const params = { photo, width: 328, height: 138, signatureMode: true };
      return this.navigation.openDialog('DrawingPhotoModal', params, { backdropDismiss: false });
    },
    Compare: async () =>
      this.navigation.openDialog('ComparePhotoModal', {
        manualPhoto: samplePhoto('photos/window-1'),
        evidence: await this.photo(),
      }),
    Comments: () =>
      this.navigation.openDialog('CommentsModal', JSON.parse(sessionStorage.getItem('thread') ?? '{}')),
  };

  private async photo(): Promise<string> {
    return (await this.photos.fromGallery({ unchanged: true })) ?? '';
  }
}
