import { Component, input, output } from '@angular/core';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import { SlideDirective } from '@/components/slides/slide.directive';
import { SlidesComponent } from '@/components/slides/slides.component';
import type { Manual } from '@/interfaces/manuals/manual';

/** A manual's covers, to swipe through. Most have one, and then the card costs no slider. */
@Component({
  selector: 'manual-covers',
  imports: [PhotoTileComponent, SlideDirective, SlidesComponent],
  template: `
    @if (covers().length > 1) {
      <pm-slides>
        <pm-photo-tile
          *pmSlide="let cover of covers()"
          [src]="cover.url"
          [label]="label()"
          (onOpen)="onOpen.emit(cover.url)"
        />
      </pm-slides>
    } @else {
      @let url = covers().at(0)?.url;
      <pm-photo-tile [src]="url" [label]="url ? label() : ''" (onOpen)="onOpen.emit(url!)" />
    }
  `,
  styles: ':host { display: block; min-width: 0 }',
})
export class ManualCovers {
  readonly covers = input.required<Manual['manualCover']>();
  /** With it a cover can be pressed. */
  readonly label = input('');
  /** The address of the cover that was pressed. */
  readonly onOpen = output<string>();
}
