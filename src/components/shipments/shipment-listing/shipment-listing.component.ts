import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { CustomTabComponent } from '@/components/custom-tab/custom-tab.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { PausedSearchDirective } from '@/components/search-box/paused-search.directive';
import { SearchBoxComponent } from '@/components/search-box/search-box.component';
import type { ShipmentListing } from '@/util/shipments/shipment-listing';

/** The tabs, the search and the paging of a `ShipmentListing`, around the cards that are placed in it. */
@Component({
  selector: 'pm-shipment-listing',
  imports: [
    CommonEmptyListingComponent,
    CustomTabComponent,
    ListStateComponent,
    PausedSearchDirective,
    SearchBoxComponent,
    TranslatePipe,
  ],
  templateUrl: './shipment-listing.component.html',
  styleUrl: './shipment-listing.component.scss',
  host: { class: 'pm-stack', '[class.refreshing]': 'refreshing()' },
})
export class ShipmentListingComponent {
  readonly listing = input.required<ShipmentListing<unknown>>();
  /** The list has been pulled down, and shows nothing but its cards. */
  readonly refreshing = input(false);
  /** Shown below the last card of all. */
  readonly endText = input<string>();
}
