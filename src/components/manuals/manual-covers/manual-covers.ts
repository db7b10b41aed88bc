/*
 * Shows several covers as slides and a single one as a plain tile, with no slider around it.
 * Either kind of tile reports a press to `openImage`, which opens the viewer. An empty list also
 * takes the plain branch and yields a tile without a source.
 */
import { booleanAttribute, Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import { SlideDirective } from '@/components/slides/slide.directive';
import { SlidesComponent } from '@/components/slides/slides.component';
import type { Manual } from '@/interfaces/manuals/manual';
import { PhotoswipeService } from '@/util/photos/photoswipe.service';

/** A manual's covers, to swipe through. Most have one, and then the card costs no slider. */
@Component({
  selector: 'manual-covers',
  imports: [PhotoTileComponent, SlideDirective, SlidesComponent, TranslatePipe],
  template: `
    @let label = opens() ? ('common.cover_photo' | translate) : '';
    @if (covers().length > 1) {
      <pm-slides>
        <pm-photo-tile
          *pmSlide="let cover of covers()"
          [src]="cover.url"
          [label]="label"
          (onOpen)="openImage(cover.url)"
        />
      </pm-slides>
    } @else {
      @let url = covers().at(0)?.url;
      <pm-photo-tile [src]="url" [label]="url ? label : ''" (onOpen)="openImage(url!)" />
    }
  `,
  styles: ':host { display: block; min-width: 0 }',
})
export class ManualCovers {
  /**
   * The first cover is the one shown when there is no slider.
   */
  readonly covers = input.required<Manual['manualCover']>();
  /** A press shows the cover on the full screen. */
  readonly opens = input(false, { transform: booleanAttribute });

  private readonly viewer = inject(PhotoswipeService);

  /**
   * The viewer gets a list of one, so the other covers can't be reached from there. `opens` isn't
   * checked here: it only decides the tile's label, and this runs on whatever press the tile
   * reports.
   */
  protected openImage(src: string): void {
    void this.viewer.openImage([{ src }]);
  }
}
