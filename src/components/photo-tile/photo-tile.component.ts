import { booleanAttribute, Component, input, linkedSignal, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/**
 * A photo in a frame whose shape (`--photo-ratio`) does not wait for it, fetched once it is near the screen.
 * Over it lie what is marked `badge` (top left), `action` (top right) and `caption` (along the foot).
 */
@Component({
  selector: 'pm-photo-tile',
  imports: [TranslatePipe],
  templateUrl: './photo-tile.component.html',
  styleUrl: './photo-tile.component.scss',
  host: {
    '[class]': 'state()',
    '[class.whole]': 'whole()',
    '[class.own-shape]': 'ownShape()',
    '[class.portrait]': 'portrait()',
  },
})
export class PhotoTileComponent {
  readonly src = input.required<string | null | undefined>();
  /** What the photo shows. With it the photo can be pressed. */
  readonly label = input('');
  /** Shows all of the photo, where otherwise it is cut to fill the frame. */
  readonly whole = input(false, { transform: booleanAttribute });
  /** The frame takes the photo's shape once that has come. */
  readonly ownShape = input(false, { transform: booleanAttribute });
  /** Twice as high in a grid of the layout "masonry". */
  readonly portrait = input(false, { transform: booleanAttribute });
  readonly onOpen = output();
  /** The photo has come, and is this large. */
  readonly onLoad = output<{ readonly width: number; readonly height: number }>();

  protected readonly state = linkedSignal<string | null | undefined, 'coming' | 'shown' | 'missing'>({
    source: this.src,
    computation: (src) => (src ? 'coming' : 'missing'),
  });

  protected show({ naturalWidth: width, naturalHeight: height }: HTMLImageElement): void {
    this.state.set('shown');
    this.onLoad.emit({ width, height });
  }
}
