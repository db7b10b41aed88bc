/*
 * Shows the picture that the given cover choice currently holds, or an upload tile when it holds
 * none. A press on either one calls the same `insertCoverOptions`, so choosing and replacing share
 * one path. The picture itself stays in the cover choice, and this field merely reads it.
 */
import { Component, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import { UploadTileComponent } from '@/components/upload-tile/upload-tile.component';
import type { CoverChoice } from '@/util/photos/cover-choice';

/** The field of a wizard that shows its cover picture, or the place for one. */
@Component({
  selector: 'pm-cover-box',
  imports: [IonIcon, PhotoTileComponent, TranslatePipe, UploadTileComponent],
  template: `
    <span class="name"
      >{{ label() }} {{ isRequired() ? '(' + ('common.required' | translate) + ')' : '' }}</span
    >
    @if (cover().base64CoverDisplay(); as photo) {
      <pm-photo-tile [src]="photo" [label]="label()" (onOpen)="cover().insertCoverOptions()">
        <span badge class="pm-disc"><ion-icon name="pencil" aria-hidden="true" /></span>
      </pm-photo-tile>
    } @else {
      <button pm-upload-tile [hint]="hint()" (click)="cover().insertCoverOptions()">
        {{ 'common.select_image' | translate }}
      </button>
    }
  `,
  styleUrl: './cover-box.component.scss',
  host: { class: 'pm-field' },
})
export class CoverBoxComponent {
  readonly cover = input.required<CoverChoice>();
  /**
   * Serves twice: as the name above the field and as the label of the photo tile.
   */
  readonly label = input.required<string>();
  /**
   * Only adds the word for "required" in brackets to the name; nothing here checks that a picture
   * was chosen.
   */
  readonly isRequired = input(false);
  /** Which pictures suit. */
  readonly hint = input<string>();
}
