import { Component, input, output } from '@angular/core';
import { PMIcon } from '@/icons/pm-icon/pm-icon';

/** What a list shows while it has nothing to list. What is placed in it stands in place of a `description`. */
@Component({
  selector: 'pm-common-empty-listing',
  imports: [PMIcon],
  templateUrl: './common-empty-listing.component.html',
  styleUrl: './common-empty-listing.component.scss',
})
export class CommonEmptyListingComponent {
  readonly emptySrc = input<string>();
  readonly emptyTitle = input<string>();
  /** Markup. */
  readonly description = input<string>();
  readonly button = input<{ readonly icon: string; readonly text: string }>();

  readonly onClick = output();
}
