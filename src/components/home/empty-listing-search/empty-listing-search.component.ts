/*
 * Fills the common empty listing with a fixed picture and a translated hint, and takes only the
 * title from the host.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';

/** What a search shows that has found nothing and can be cancelled. */
@Component({
  selector: 'pm-empty-listing-search',
  imports: [CommonEmptyListingComponent, TranslatePipe],
  template: `
    <pm-common-empty-listing
      emptySrc="assets/svg/Iconly/Light/search-empty.svg"
      [emptyTitle]="title()"
      [description]="'home.try_another_term_or_cancel' | translate"
    />
  `,
})
export class EmptyListingSearchComponent {
  /**
   * Shown as it is given, so the host must translate it first, unlike the description.
   */
  readonly title = input.required<string>();
}
