import { Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';

const BOXES = 5;

/** The first photos of several in a row of five boxes, of which the last may count those that found no room. */
@Component({
  selector: 'pm-mini-gallery',
  imports: [PhotoTileComponent, TranslatePipe],
  template: `
    @for (photo of photosList(); track $index) {
      <pm-photo-tile
        [src]="photo.path"
        [label]="('common.photo' | translate) + ' ' + ($index + 1)"
        (onOpen)="clickPhoto.emit($index)"
      />
    }
    @if (surplusQntPhotos(); as surplus) {
      <button
        type="button"
        [attr.aria-label]="'+' + surplus + ' ' + ('common.photos' | translate)"
        (click)="clickPhoto.emit(4)"
      >
        +{{ surplus }}
      </button>
    }
    @for (box of emptyBoxes(); track $index) {
      <span></span>
    }
  `,
  styleUrl: './mini-gallery.component.scss',
})
export class MiniGalleryComponent {
  readonly photos = input<readonly { readonly path: string | null }[]>([]);
  /** The place of the photo; that of the first hidden one for the box that counts them. */
  readonly clickPhoto = output<number>();

  private readonly hasSurplus = computed(() => this.photos().length > BOXES);
  protected readonly photosList = computed(() =>
    this.photos().slice(0, this.hasSurplus() ? BOXES - 1 : BOXES),
  );
  protected readonly surplusQntPhotos = computed(() => this.hasSurplus() && this.photos().length - BOXES + 1);
  protected readonly emptyBoxes = computed(() => Array(Math.max(0, BOXES - this.photos().length)).fill(null));
}
