/*
 * Lists a shipment's stores page by page and opens the items of the one that is picked.
 * `DeliveryStores` holds the search text and the rows, and calls back here for each page, where
 * the shipment's id is added before the service is asked. Each entry of the page starts the list
 * again, with the search text kept.
 */
import { TitleCasePipe } from '@angular/common';
import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { CallButtonComponent } from '@/components/stores/call-button/call-button.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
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

/** All stores of a shipment as its carrier sees them, with the way to each one's items and to its phone. */
@Component({
  selector: 'page-deliveries',
  imports: [
    CallButtonComponent,
    DeliveryCard,
    DeliveryHead,
    DeliveryList,
    IonContent,
    TitleBarComponent,
    TitleCasePipe,
    TranslatePipe,
  ],
  templateUrl: './deliveries.page.html',
})
export class DeliveriesPage {
  readonly checklist = input.required<ChecklistRow>();

  private readonly navigation = inject(NavigationService);
  private readonly service = inject(ChecklistSupplierViewService);
  protected readonly page = inject(PageRef);

  /**
   * The callback reads `checklist()` only when a page is asked for. A required input has no value
   * yet while the fields are initialised, and reading it then would throw.
   */
  protected readonly stores = new DeliveryStores((store, page) =>
    this.service.getStores(this.checklist().id, { store, page }),
  );

  constructor() {
    inject(UsageTrackingService).screen('Acessou um envio');
  }

  /**
   * Ionic calls this on every entry, also on the way back from a page that was pushed on top, when
   * the constructor does not run again.
   */
  ionViewWillEnter(): void {
    this.stores.enter();
  }

  /** The carrier has done its part, and the store has yet to check it. */
  protected awaitsCheck({ lastDelivery, status }: ChecklistStore): boolean {
    const isOpen = status.code !== ChecklistStatusEnum.FINISHED;
    // With `confirmed` 1 and `verified` 0 at an unfinished store this is true; with `verified` 1
    // it is false. A store without a last delivery stops at the first comparison, so `verified` is
    // not read from nothing.
    return isOpen && lastDelivery?.confirmed === 1 && lastDelivery.verified === 0;
  }

  protected goToItems(store: ChecklistStore): void {
    void this.navigation.push('ChecklistSupplierItemsPage', { checklist: this.checklist(), store });
  }
}
