import { Component, inject, input, output } from '@angular/core';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import { SlideDirective } from '@/components/slides/slide.directive';
import { SlidesComponent } from '@/components/slides/slides.component';
import type { GalleryMedia } from '@/interfaces/gallery/gallery-media';
import { PhotoswipeService } from '@/util/photos/photoswipe.service';
import { PlatformService } from '@/util/platform/platform.service';

/** Five-star photos one at a time on a dark ground, in the room that it is given. A press shows one on the full screen. */
@Component({
  selector: 'pm-gallery-slides',
  imports: [PhotoTileComponent, SlideDirective, SlidesComponent],
  template: `
    <pm-slides
      fill
      [arrows]="isWeb"
      [marks]="isWeb"
      [total]="total()"
      [index]="index()"
      (indexChange)="slideChanged.emit($event)"
      (onNext)="onNext.emit()"
    >
      <pm-photo-tile
        *pmSlide="let photo of photos(); index as position"
        [src]="photo.url"
        [label]="photo.label"
        [whole]="!isWeb || photo.isPortrait()"
        (onLoad)="photo.measure($event, { square: isWeb ? 'landscape' : 'even' })"
        (onOpen)="openImage(photo)"
      >
        <span badge class="pm-chip solid" data-tone="dark">{{ position + 1 }}/{{ total() }}</span>
      </pm-photo-tile>
    </pm-slides>
  `,
  styleUrl: './gallery-slides.component.scss',
})
export class GallerySlidesComponent {
  readonly photos = input.required<readonly GalleryMedia[]>();
  /** With those that are not loaded yet. */
  readonly total = input.required<number>();
  readonly index = input.required<number>();
  /** The position to which the user has moved. */
  readonly slideChanged = output<number>();
  /** The desktop's next arrow, which leaves the move to its listener. */
  readonly onNext = output();

  private readonly viewer = inject(PhotoswipeService);
  protected readonly isWeb = inject(PlatformService).isWeb;

  protected openImage({ url }: GalleryMedia): void {
    void this.viewer.openImage([{ src: url }]);
  }
}
