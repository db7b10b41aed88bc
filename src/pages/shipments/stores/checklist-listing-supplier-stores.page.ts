/*
 * Ties together three helpers that share one state: ShipmentStores loads the list and the
 * counters, StoresFilters works on that same list, and StoresActions works on the same
 * ShipmentStores. Entering the page starts the loads. The three goToStatus methods then split by
 * platform: the desktop filters the list in place, while a phone pushes a separate page that
 * receives the current checklist.
 */
import { Component, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { DeliveryBadgesComponent } from '@/components/shipments/delivery-badges/delivery-badges.component';
import { LastDeliveryComponent } from '@/components/shipments/last-delivery/last-delivery.component';
import { ShipmentCardComponent } from '@/components/shipments/shipment-card/shipment-card.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import { EllipsisBtnIcon } from '@/icons/icons/ellipsis-btn.icon';
import { DateFormatPipe } from '@/pipes/date-format.pipe';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PageRef } from '@/util/navigation/page-ref';
import { PlatformService } from '@/util/platform/platform.service';
import type { ChecklistRow } from '@/util/shipments/checklist-row';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { OptionsBox } from './options-box/options-box';
import { ShipmentStores } from './shipment-stores';
import { StoreCards } from './store-cards/store-cards';
import { StoreCounters } from './store-counters/store-counters';
import { StoreTable } from './store-table/store-table';
import { StoresActions } from './stores-actions';
import { StoresFilterBar } from './stores-filter-bar/stores-filter-bar';
import { StoresFilters } from './stores-filters';

/** A published shipment store by store, for head office and the carrier: a table on the desktop, cards on a phone. */
@Component({
  selector: 'page-checklist-listing-supplier-stores',
  imports: [
    DateFormatPipe,
    DeliveryBadgesComponent,
    EllipsisBtnIcon,
    IonContent,
    IonIcon,
    LastDeliveryComponent,
    OptionsBox,
    ShipmentCardComponent,
    StoreCards,
    StoreCounters,
    StoresFilterBar,
    StoreTable,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './checklist-listing-supplier-stores.page.html',
  styleUrl: './checklist-listing-supplier-stores.page.scss',
})
export class ChecklistListingSupplierStoresPage {
  readonly checklist = input.required<ChecklistRow>();

  private readonly navigation = inject(NavigationService);
  private readonly tracking = inject(UsageTrackingService);
  protected readonly pageRef = inject(PageRef);
  protected readonly isWeb = inject(PlatformService).isWeb;

  /**
   * This field has to stay above the next two, whose initialisers read it. ShipmentStores calls
   * inject while it is built, so it must be created here in the injection context and not in a
   * later handler. It gets the input signal itself and not its value, because a required input
   * cannot be read yet at this point.
   */
  protected readonly stores = new ShipmentStores(this.checklist);
  protected readonly filters = new StoresFilters(this.stores.list);
  protected readonly actions = new StoresActions(this.stores);
  protected readonly showsOptions = signal(false);

  ionViewWillEnter(): void {
    this.tracking.screen('Acessou a listagem das lojas do envio');
    // Not awaited: enter first waits for the stored sort setting, so on the desktop loadFilters is
    // called before the stores are requested.
    void this.stores.enter();
    if (this.isWeb) this.filters.loadFilters();
  }

  protected goToStatusOnCarriege(): void {
    if (this.isWeb) return this.filters.goToStatus(ChecklistStatusEnum.TRANSPORT);
    void this.navigation.push('ChecklistStoresStatusOnCarriagePage', { checklist: this.checklist() });
  }

  protected goToStatusProblem(): void {
    if (this.isWeb) return this.filters.goToStatus(ChecklistStatusEnum.PROBLEM);
    void this.navigation.push('ChecklistStoresStatusProblemPage', { checklist: this.checklist() });
  }

  protected goToStatusDelivered(): void {
    // The desktop narrows the list to RECEIVED, while the phone's page uses a view without a
    // status, which also takes in stores whose delivery had another outcome.
    if (this.isWeb) return this.filters.goToStatus(ChecklistStatusEnum.RECEIVED);
    const checklist = this.checklist();
    // The loaded counters win, and the number on the checklist stands in until they arrive. A
    // loaded total of 0 is kept, since ?? passes over only null and undefined. Number turns a text
    // such as '12' into 12, as the next page's input expects a number.
    const totalStores = Number(this.stores.total()?.total ?? checklist.totalStores);
    void this.navigation.push('ChecklistStoresStatusDeliveredPage', { checklist, totalStores });
  }
}
