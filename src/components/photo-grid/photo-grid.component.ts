import { Component, input, ViewEncapsulation } from '@angular/core';

/**
 * Photo tiles, at least `--photo-width` wide: in even rows, in a masonry where a `portrait` takes two rows of
 * `--photo-row`, or in one strip that is pushed sideways.
 */
@Component({
  selector: 'pm-photo-grid',
  template: '<ng-content />',
  styleUrl: './photo-grid.component.scss',
  // Its styles place the tiles of the page that holds it.
  encapsulation: ViewEncapsulation.None,
  host: { '[attr.data-layout]': 'layout()' },
})
export class PhotoGridComponent {
  readonly layout = input<'rows' | 'masonry' | 'strip'>('rows');
}
