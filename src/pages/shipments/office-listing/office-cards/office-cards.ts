/*
 * Supplies the phone's cards with the listing, the actions and the text for an empty tab. It keeps
 * no rows of its own: what it is given is owned by the parent, and the text follows the status of
 * that listing.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { ProgressBarComponent } from '@/components/progress-bar/progress-bar.component';
import { ShipmentCardComponent } from '@/components/shipments/shipment-card/shipment-card.component';
import { ShipmentChipsComponent } from '@/components/shipments/shipment-chips/shipment-chips.component';
import { DateFormatPipe } from '@/pipes/date-format.pipe';
import type { OfficeActions } from '../office-actions';
import type { OfficeListing } from '../office-listing';
import { receivedShare } from '../received-share';

/**
 * Looked up by the status of the listing, so the keys have to match the values of that enum. A
 * status without an entry yields undefined instead of a text.
 */
const EMPTY: Readonly<Record<string, string>> = {
  AT: 'common.no_active_submission',
  FZ: 'common.no_submission_completed',
  RS: 'common.no_draft_submission',
};

/** The shipments on a phone, page below page. */
@Component({
  selector: 'office-cards',
  imports: [
    CommonEmptyListingComponent,
    DateFormatPipe,
    ListStateComponent,
    ProgressBarComponent,
    ShipmentCardComponent,
    ShipmentChipsComponent,
    TranslatePipe,
  ],
  templateUrl: './office-cards.html',
  styles: '.pm-muted { font-size: var(--pm-text-sm) }',
})
export class OfficeCards {
  readonly listing = input.required<OfficeListing>();
  readonly actions = input.required<OfficeActions>();

  /**
   * A template reaches only members of its class, so the imported function has to be held in a
   * field.
   */
  protected readonly receivedShare = receivedShare;
  protected readonly emptyText = computed(() => EMPTY[this.listing().status()]);
}
