import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { CustomTabComponent } from '@/components/custom-tab/custom-tab.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import type { AnnouncementStatusCode } from '@/interfaces/announcements/announcement';
import type { AnnouncementListing } from '@/util/announcements/announcement-listing';

/**
 * The tabs of an `AnnouncementListing` above the cards that it holds, and the list's state below them. What is marked
 * `action` stands beside the tabs, `emptyHint` under the title of an empty list.
 */
@Component({
  selector: 'pm-announcement-listing',
  imports: [CommonEmptyListingComponent, CustomTabComponent, ListStateComponent, TranslatePipe],
  templateUrl: './announcement-listing.component.html',
  host: { class: 'pm-stack' },
})
export class AnnouncementListingComponent<Tab extends AnnouncementStatusCode, Card> {
  readonly listing = input.required<AnnouncementListing<Tab, Card>>();
  readonly emptyTitle = input.required<string>();
}
