/*
 * Shows a strip of photos and tells the owner when a photo or its heart is pressed. It neither
 * loads photos nor sends likes itself. A press on a photo goes through selectPhoto, which adds
 * where it stands and whether the strip is ranked.
 */
import { booleanAttribute, Component, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PhotoGridComponent } from '@/components/photo-grid/photo-grid.component';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import { DragSscroll } from '@/directives/drag-scroll.directive';
import { HeartIcon } from '@/icons/icons/heart.icon';
import type { GalleryMedia } from '@/interfaces/gallery/gallery-media';
import type { GalleryTap } from '@/interfaces/gallery/gallery-pages';
import { PlatformService } from '@/util/platform/platform.service';
import { LikeButtonComponent } from '../like-button/like-button.component';
import { PhotoCountsComponent } from '../photo-counts/photo-counts.component';

/** A strip of five-star photos, each with its heart and its counts. */
@Component({
  selector: 'pm-gallery-photo',
  imports: [
    DragSscroll,
    HeartIcon,
    LikeButtonComponent,
    PhotoCountsComponent,
    PhotoGridComponent,
    PhotoTileComponent,
    TranslatePipe,
  ],
  templateUrl: './gallery-photo.component.html',
  styleUrl: './gallery-photo.component.scss',
  host: { '[class.web]': 'isWeb()' },
})
export class GalleryPhotoComponent {
  readonly photos = input<readonly GalleryMedia[]>([]);
  /** These are the top ten, each with its place. */
  readonly hasRanking = input(false, { transform: booleanAttribute });
  /**
   * The platform decides unless the owner binds a value of its own. Calling inject here works
   * because field initializers run in the injection context.
   */
  readonly isWeb = input(inject(PlatformService).isWeb);
  readonly clickPhoto = output<GalleryTap>();
  readonly clickLike = output<GalleryMedia>();

  /**
   * The index counts within this strip, so the owner needs top10 to know which list it belongs to.
   * A press at index 2 of a ranked strip emits that photo with index 2 and top10 true.
   */
  protected selectPhoto(photo: GalleryMedia, index: number): void {
    this.clickPhoto.emit({ photo, index, top10: this.hasRanking() });
  }
}
