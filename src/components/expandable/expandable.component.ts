/*
 * Wraps projected content and mirrors one input as the class `expanded`, leaving the folding to
 * the stylesheet.
 */
import { Component, input } from '@angular/core';

/** Content that unfolds and folds away. */
@Component({
  selector: 'expandable',
  template: '<div><ng-content /></div>',
  styleUrl: './expandable.component.scss',
  host: { '[class.expanded]': 'expanded()' },
})
export class ExpandableComponent {
  readonly expanded = input(false);
}
