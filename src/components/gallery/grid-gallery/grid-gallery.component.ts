/*
 * Draws a tile for each photo and turns its presses into outputs for the host. What a tile shows
 * is read from the photo object itself, and the loaded image is handed back to that object through
 * `measure`, with square pictures counted as landscape.
 */
import { Component, inject, input, output } from '@angular/core';
import { PhotoGridComponent } from '@/components/photo-grid/photo-grid.component';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import type { GalleryMedia } from '@/interfaces/gallery/gallery-media';
import { PlatformService } from '@/util/platform/platform.service';
import { LikeButtonComponent } from '../like-button/like-button.component';

/** Five-star photos as a masonry, each with its heart. */
@Component({
  selector: 'pm-grid-gallery',
  imports: [LikeButtonComponent, PhotoGridComponent, PhotoTileComponent],
  template: `
    <pm-photo-grid layout="masonry">
      @for (photo of photos(); track photo) {
        <pm-photo-tile
          [src]="photo.url"
          [label]="photo.label"
          [portrait]="photo.isPortrait()"
          (onLoad)="photo.measure($event, { square: 'landscape' })"
          (onOpen)="clickPhoto.emit({ photo, index: $index })"
        >
          <pm-like-button action [liked]="photo.liked()" (onLike)="clickLike.emit(photo)" />
        </pm-photo-tile>
      }
    </pm-photo-grid>
  `,
  styles: `
    :host {
      --photo-row: 112px;

      display: block;
    }

    :host(.web) {
      --photo-row: 190px;
      --photo-width: 250px;
    }
  `,
  host: { '[class.web]': 'isWeb()' },
})
export class GridGalleryComponent {
  /**
   * Tiles are tracked by object identity, so an equal copy in place of a photo builds its tile
   * anew.
   */
  readonly photos = input<readonly GalleryMedia[]>([]);
  /**
   * The platform gives only the default; a host that binds this overrides it.
   */
  readonly isWeb = input(inject(PlatformService).isWeb);
  /**
   * The index is the photo's position in `photos`.
   */
  readonly clickPhoto = output<{ readonly photo: GalleryMedia; readonly index: number }>();
  readonly clickLike = output<GalleryMedia>();
}
