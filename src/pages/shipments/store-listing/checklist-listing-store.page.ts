/*
 * Wires a paged shipment list to the store's service and to navigation. ShipmentListing holds the
 * state of the list, and this page tells it which status counts as active, how to read one page
 * and what to do on failure. Entering the page starts the listing, a chosen row is handed on to
 * the detail page, and both the back button and a failed load can end in goBack.
 */
import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { DeliveryBadgesComponent } from '@/components/shipments/delivery-badges/delivery-badges.component';
import { LastDeliveryComponent } from '@/components/shipments/last-delivery/last-delivery.component';
import { ShipmentCardComponent } from '@/components/shipments/shipment-card/shipment-card.component';
import { ShipmentListingComponent } from '@/components/shipments/shipment-listing/shipment-listing.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import { ChecklistStoreViewService } from '@/providers/shipments/checklist-store-view.service';
import { watchShown } from '@/util/lifetime/while-shown';
import { onBackButton } from '@/util/navigation/back-button';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { readPage } from '@/util/paged-list/page';
import { type ChecklistStoreRow, withPeriodDisplay } from '@/util/shipments/checklist-row';
import { ShipmentListing } from '@/util/shipments/shipment-listing';

/** The shipments that go to the user's store, each with its last delivery. */
@Component({
  selector: 'page-checklist-listing-store',
  imports: [
    DeliveryBadgesComponent,
    IonContent,
    LastDeliveryComponent,
    ShipmentCardComponent,
    ShipmentListingComponent,
    TitleBarComponent,
  ],
  templateUrl: './checklist-listing-store.page.html',
})
export class ChecklistListingStorePage {
  /** The home names a tab, but the list always opens on the active shipments. */
  readonly status = input<ChecklistStatusEnum>();

  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly service = inject(ChecklistStoreViewService);
  private readonly isShown = watchShown();

  protected readonly listing = new ShipmentListing<ChecklistStoreRow>({
    active: ChecklistStatusEnum.PENDING,
    // The answer is awaited before readPage is called, so a rejected request rejects read itself
    // and no row is mapped.
    read: async (searchKey, status, page) =>
      readPage(await this.service.getChecklists(searchKey, status, page), withPeriodDisplay),
    onFailure: () => {
      this.notice.showError();
      // A request can still fail after the user has moved on. The notice appears even then, but
      // without this check the late failure would pull the user away from the page opened since.
      if (this.isShown()) this.goBack();
    },
  });

  constructor() {
    onBackButton(() => this.goBack());
  }

  ionViewWillEnter(): void {
    this.listing.enter();
  }

  protected goToChecklistItensPage(checklist: ChecklistStoreRow): void {
    void this.navigation.push('ChecklistListingStoreDetailPage', { checklist });
  }

  protected goBack(): void {
    void this.navigation.setRoot('HomeStorePage');
  }
}
