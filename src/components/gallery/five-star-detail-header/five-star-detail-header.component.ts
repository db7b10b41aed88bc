/*
 * Shows a photo's place, space name, own-store chip and heart in one row, with its credits below.
 * It changes nothing on the photo: a press on the heart or on the way to the reactions emits the
 * photo, and the owner acts on it.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { HeartIcon } from '@/icons/icons/heart.icon';
import type { GalleryMedia } from '@/interfaces/gallery/gallery-media';
import { LikeButtonComponent } from '../like-button/like-button.component';
import { PhotoCreditsComponent } from '../photo-credits/photo-credits.component';

/** What the viewer says of the photo that it shows, and the heart to like it. */
@Component({
  selector: 'pm-five-star-detail-header',
  imports: [HeartIcon, LikeButtonComponent, PhotoCreditsComponent, TranslatePipe],
  template: `
    @let photo = data();
    <div class="pm-row">
      @if (photo.ranking(); as place) {
        <b class="pm-chip solid" data-tone="dark">{{ place }}º</b>
      }
      <b class="grows pm-ellipsis">{{ photo.spaceName }}</b>
      @if (photo.myStore) {
        <span class="pm-chip" data-tone="primary">
          <icon-heart aria-hidden="true" /> {{ 'common.your_store' | translate }}
        </span>
      }
      <pm-like-button [liked]="photo.liked()" (onLike)="onClickLike.emit(photo)" />
    </div>
    <pm-photo-credits
      [photo]="photo"
      [offersReactions]="!isWeb()"
      (onReactions)="onClickGoToReactions.emit(photo)"
    />
  `,
  styles: ':host { display: block; min-width: 0 } pm-like-button { margin-inline-end: -5px }',
})
export class FiveStarDetailHeaderComponent {
  /**
   * The place chip is left out for a ranking of null, undefined or 0, so the first place has to be
   * 1.
   */
  readonly data = input.required<GalleryMedia>();
  /** The desktop has the reactions beside it, and needs no way to them. */
  readonly isWeb = input(false);
  /**
   * The like button is given only the liked flag, so the photo is added here for the owner to know
   * which one was meant.
   */
  readonly onClickLike = output<GalleryMedia>();
  /**
   * Passed on from the credits, which are told to offer the reactions only while isWeb is false.
   */
  readonly onClickGoToReactions = output<GalleryMedia>();
}
