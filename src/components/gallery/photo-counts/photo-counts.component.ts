/*
 * Reads both counts from the photo and sets each beside an icon, whose translated `aria-label`
 * gives the number its meaning for a screen reader.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { HeartIconBlack } from '@/icons/icons/heart-black.icon';
import { ShowIcon } from '@/icons/icons/show.icon';
import type { GalleryMedia } from '@/interfaces/gallery/gallery-media';

/** How many have seen a five-star photo, and how many like it. */
@Component({
  selector: 'pm-photo-counts',
  imports: [HeartIconBlack, ShowIcon, TranslatePipe],
  template: `
    <span>
      <icon-show role="img" [attr.aria-label]="'common.views' | translate" /> {{ photo().viewsCount() }}
    </span>
    <span>
      <icon-heart-black role="img" [attr.aria-label]="'common.likes' | translate" />
      {{ photo().likesCount() }}
    </span>
  `,
  styleUrl: './photo-counts.component.scss',
})
export class PhotoCountsComponent {
  /**
   * Required, because the template calls `viewsCount()` and `likesCount()` on it without a check
   * for a missing photo.
   */
  readonly photo = input.required<GalleryMedia>();
}
