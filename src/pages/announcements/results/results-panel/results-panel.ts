/*
 * Draws the list of results and leaves all its data to the injected AnnouncementResults, the same
 * class that the search and the operations of the page work on. A filter chosen there therefore
 * reaches this list through that shared state, with no inputs or outputs here. The panel has no
 * logic of its own: it hands the template the results and the kind of platform.
 */
import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AnnouncementEmptyListingComponent } from '@/components/announcements/announcement-empty-listing/announcement-empty-listing.component';
import { AnnouncementHeaderWebCardComponent } from '@/components/announcements/announcement-header-web-card/announcement-header-web-card.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { TableComponent } from '@/components/table/table.component';
import { PlatformService } from '@/util/platform/platform.service';
import { AnnouncementResults } from '../announcement-results';
import { AnnouncementEmployeeCardComponent } from '../cards/announcement-employee-card.component';
import { AnnouncementEmployeeSelectedCardComponent } from '../cards/announcement-employee-selected-card.component';
import { AnnouncementGroupCardComponent } from '../cards/announcement-group-card.component';
import { AnnouncementStoreCardComponent } from '../cards/announcement-store-card.component';

/** The list on screen: a table with numbered pages on the desktop, cards that grow in number on a phone. */
@Component({
  selector: 'results-panel',
  imports: [
    AnnouncementEmployeeCardComponent,
    AnnouncementEmployeeSelectedCardComponent,
    AnnouncementEmptyListingComponent,
    AnnouncementGroupCardComponent,
    AnnouncementHeaderWebCardComponent,
    AnnouncementStoreCardComponent,
    ListStateComponent,
    TableComponent,
    TranslatePipe,
  ],
  templateUrl: './results-panel.html',
  styles: `
    :host {
      display: block;
    }

    pm-list-state {
      --listed-case: uppercase;
    }
  `,
})
export class ResultsPanel {
  /**
   * Protected and not private, because an Angular template can read protected members of its class
   * but not private ones.
   */
  protected readonly results = inject(AnnouncementResults);
  /**
   * Taken once, when the panel is created.
   */
  protected readonly isWeb = inject(PlatformService).isWeb;
}
