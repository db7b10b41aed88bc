import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { InfoSquareIcon } from '@/icons/icons/info-square.icon';
import type { GalleryImage } from '@/util/photos/gallery-image';
import type { PictureSize } from './photo-stage';

const STATUS_TEXTS: Readonly<Record<string, string | undefined>> = {
  AP: 'common.approved_fem',
  RP: 'common.rejected_fem',
  AA: 'common.not_assessed_fem',
};

/** What is known of a picture: beside it on the desktop, in a dialog of its own on a phone. */
@Component({
  selector: 'photo-details',
  imports: [InfoSquareIcon, TranslatePipe],
  templateUrl: './photo-details.html',
  styleUrl: './photo-details.scss',
})
export class PhotoDetails {
  readonly image = input.required<GalleryImage>();
  readonly size = input<PictureSize | null>(null);

  protected readonly statusText = computed(() => {
    const { status } = this.image();
    return status ? (STATUS_TEXTS[status] ?? 'common.not_classified') : null;
  });
}
