/*
 * Joins the photo's tile, its heart and its credits, and passes their events to the host with the
 * photo attached. Unlike the grid, it has square pictures measured as 'even'.
 */
import { Component, input, output } from '@angular/core';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import type { GalleryMedia } from '@/interfaces/gallery/gallery-media';
import { LikeButtonComponent } from '../like-button/like-button.component';
import { PhotoCreditsComponent } from '../photo-credits/photo-credits.component';

/** A five-star photo as a large card. */
@Component({
  selector: 'pm-photo-feed-gallery',
  imports: [LikeButtonComponent, PhotoCreditsComponent, PhotoTileComponent],
  template: `
    <pm-photo-tile
      [src]="photo().url"
      [label]="photo().label"
      [portrait]="photo().isPortrait()"
      (onLoad)="photo().measure($event, { square: 'even' })"
      (onOpen)="clickPhoto.emit(photo())"
    >
      <pm-like-button action [liked]="photo().liked()" (onLike)="clickLike.emit(photo())" />
    </pm-photo-tile>
    <pm-photo-credits [photo]="photo()" (onReactions)="onClickGoToReactions.emit(photo())" />
  `,
  styleUrl: './photo-feed.component.scss',
  host: { class: 'pm-card flush' },
})
export class PhotoFeedComponent {
  /**
   * Its own methods supply the orientation and the like state, so the card keeps no copy of
   * either.
   */
  readonly photo = input.required<GalleryMedia>();
  readonly clickPhoto = output<GalleryMedia>();
  readonly clickLike = output<GalleryMedia>();
  /**
   * The credits line is placed without `offersReactions`, so its default of true applies and the
   * button that leads here is present.
   */
  readonly onClickGoToReactions = output<GalleryMedia>();
}
