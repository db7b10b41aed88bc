import { Component, input, linkedSignal, output } from '@angular/core';
import { AvatarComponent } from '@/components/avatar/avatar.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import type { FilterItem } from '@/util/filters/filter-item';

/** How a row draws its leading image: the shape of a picture, a person's photo, an icon, or nothing. */
export type ImageType = 'round' | 'landscape' | 'portrait' | 'person' | 'icon' | 'none';

const NO_PICTURE = 'assets/imgs/bg-no-image.svg';

/** One row of a selection list. A tap anywhere on it counts; the keyboard reaches it through its button. */
@Component({
  selector: 'pm-list-item',
  imports: [AvatarComponent, PMIcon],
  templateUrl: './item.component.html',
  styleUrl: './item.component.scss',
  host: {
    '[class.clickable]': 'clickable()',
    '[class.bordered]': 'bordered()',
    '[class.selected]': 'selected()',
    '(click)': 'tap($event)',
  },
})
export class ItemComponent {
  readonly item = input.required<FilterItem>();
  readonly imageType = input<ImageType>('round');
  readonly clickable = input(true);
  readonly bordered = input(false);
  readonly selected = input(false);
  /** Shows how many members of a set are chosen. */
  readonly counter = input(true);
  readonly onClick = output<FilterItem>();

  protected readonly picture = linkedSignal(() => this.item().image || NO_PICTURE);

  /** Also for a picture that cannot be loaded. */
  protected showNoPicture(): void {
    this.picture.set(NO_PICTURE);
  }

  protected tap(event: Event): void {
    event.stopPropagation();
    this.onClick.emit(this.item());
  }
}
