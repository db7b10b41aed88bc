/*
 * Holds no rows of its own: they belong to the `ShipmentStores` that the parent passes in. The
 * time left is read through its `list` from the checklist and loses its first plus sign, so a text
 * such as '+3' becomes '3'. It stays undefined for a shipment that has none.
 */
import { Component, computed, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { CountComponent } from '@/components/count/count.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { DeliveryBadgesComponent } from '@/components/shipments/delivery-badges/delivery-badges.component';
import { SortHeaderComponent } from '@/components/table/sort-header.component';
import { TableComponent } from '@/components/table/table.component';
import { CommentIcon } from '@/icons/icons/comment.icon';
import { DateFormatPipe } from '@/pipes/date-format.pipe';
import type { ShipmentStores } from '../shipment-stores';

/** One page of a shipment's stores, sorted by any of its columns. */
@Component({
  selector: 'store-table',
  imports: [
    CommentIcon,
    CommonEmptyListingComponent,
    CountComponent,
    DateFormatPipe,
    DeliveryBadgesComponent,
    IonIcon,
    ListStateComponent,
    SortHeaderComponent,
    TableComponent,
    TranslatePipe,
  ],
  templateUrl: './store-table.html',
  styleUrl: './store-table.scss',
})
export class StoreTable {
  readonly stores = input.required<ShipmentStores>();
  /**
   * The filter is held outside the table, so the parent has to tell whether one is in force;
   * nothing here derives it.
   */
  readonly filterActive = input.required<boolean>();

  /** Only the lists of head office tell it. */
  protected readonly timeLeft = computed(() => this.stores().list.checklist().timeLeft?.replace('+', ''));
}
