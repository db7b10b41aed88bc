/*
 * Edits a `ReceiverDraft` that the parent owns, and fetches the signature through a dialog. The
 * typed fields belong to the draft's form, while the drawing comes back from the dialog and is set
 * on the draft by hand. The draft's `complete` stays null until both parts and the accepted terms
 * are there.
 */
import { Component, inject, input } from '@angular/core';
import { FormField } from '@angular/forms/signals';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { OnlyNumbersDirective } from '@/directives/only-numbers.directive';
import { PhoneMaskDirective } from '@/directives/phone-mask.directive';
import { Action } from '@/util/failure/action';
import { NavigationService } from '@/util/navigation/navigation.service';
import { encodeAsJpeg, loadPicture } from '@/util/photos/picture';
import type { ReceiverDraft } from '../delivery-draft';

/** The invoice, and who takes the delivery and signs for it. */
@Component({
  selector: 'receiver-fields',
  imports: [FormField, IonIcon, OnlyNumbersDirective, PhoneMaskDirective, TranslatePipe],
  templateUrl: './receiver-fields.html',
  styleUrl: './receiver-fields.scss',
  host: { class: 'pm-stack' },
})
export class ReceiverFields {
  readonly draft = input.required<ReceiverDraft>();

  private readonly navigation = inject(NavigationService);
  private readonly signing = new Action();

  /** Each signature begins on a blank sheet of the box's size. */
  protected openSignatureModal({ offsetWidth: width, offsetHeight: height }: HTMLElement): void {
    // The sheet is loaded and encoded before the dialog opens, since the dialog draws on a
    // finished picture.
    void this.signing.run(async () => {
      const photo = encodeAsJpeg(await loadPicture('assets/imgs/bg-white.svg'));
      const result = await this.navigation.openDialog(
        'DrawingPhotoModal',
        { photo, width, height, signatureMode: true },
        { backdropDismiss: false },
      );
      // A dialog closed without a result leaves the former signature as it was.
      if (result) this.draft().receiverSignature.set(result.drawing);
    });
  }
}
