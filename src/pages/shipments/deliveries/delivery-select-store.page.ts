/*
 * Lists the stores of a shipment that are not fully delivered, and sends the carrier on from the
 * one that is picked. The rows come through `DeliveryStores`, whose read callback adds the
 * shipment's id to the search text and the page number. The item counts of the picked store then
 * decide between the registration of a delivery and the store's items.
 */
import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import type { ChecklistStore } from '@/interfaces/shipments/checklist-store';
import { ChecklistSupplierViewService } from '@/providers/shipments/checklist-supplier-view.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PageRef } from '@/util/navigation/page-ref';
import type { ChecklistRow } from '@/util/shipments/checklist-row';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { DeliveryCard } from './delivery-card/delivery-card';
import { DeliveryHead } from './delivery-head/delivery-head';
import { DeliveryList } from './delivery-list/delivery-list';
import { DeliveryStores } from './delivery-stores';

/** The stores that still wait for something of a shipment, of which the carrier picks the one it has come to. */
@Component({
  selector: 'page-delivery-select-store',
  imports: [DeliveryCard, DeliveryHead, DeliveryList, IonContent, TitleBarComponent, TranslatePipe],
  templateUrl: './delivery-select-store.page.html',
})
export class DeliverySelectStorePage {
  readonly checklist = input.required<ChecklistRow>();

  private readonly navigation = inject(NavigationService);
  private readonly service = inject(ChecklistSupplierViewService);
  protected readonly page = inject(PageRef);

  /**
   * `checklist()` is read inside the callback, at each request, because the required input is not
   * set yet when this field is initialised.
   */
  protected readonly stores = new DeliveryStores((search, page) =>
    this.service.getStoresNotDelivered(this.checklist().id, search, page),
  );

  constructor() {
    inject(UsageTrackingService).screen('Acessou a listagem de entregas');
  }

  /**
   * Runs also when the carrier returns from a registration, which may have changed which stores
   * belong in the list.
   */
  ionViewWillEnter(): void {
    this.stores.enter();
  }

  /** Where nothing is on its way, the carrier first says which items it brings again. */
  protected goToNextStep(store: ChecklistStore): void {
    const { pending, resent } = store.items;
    // `Number` lets counts that arrive as text be compared, and a missing one is never above 0.
    // Pending '0' with resent '2' leads to the registration, while 0 and 0 lead to the items.
    if (Number(pending) > 0 || Number(resent) > 0) this.goToDeliveryCreatePage(store);
    else this.goToItems(store);
  }

  private goToDeliveryCreatePage(checklistStore: ChecklistStore): void {
    // The store is all that travels on, as the registration works with its id and its last
    // delivery and not with the shipment.
    void this.navigation.push('DeliveryCreatePage', { checklistStore });
  }

  private goToItems(store: ChecklistStore): void {
    const checklist = this.checklist();
    // `forDelivery` sets this opening of the items page apart from the one in `DeliveriesPage`,
    // which leaves it out.
    void this.navigation.push('ChecklistSupplierItemsPage', { checklist, store, forDelivery: true });
  }
}
