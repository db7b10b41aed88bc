/*
 * Shows a carrier its shipments, read page by page through a `ShipmentListing`, and leads on to
 * their stores, deliveries and charts. Entering the page and pulling it down both ask for the
 * permissions again and turn to the listing. What a shipment offers follows from those
 * permissions: the same computeds decide whether there are options at all and which of them the
 * sheet shows. Failed reads of the listing are reported to the `FailureService`.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { CompanyLogoComponent } from '@/components/account/company-logo/company-logo.component';
import {
  type MenuItemOptions,
  MobileMenuItemComponent,
} from '@/components/mobile-menu-item/mobile-menu-item.component';
import { MobileMenuComponent } from '@/components/mobile-menu/mobile-menu.component';
import { BellComponent } from '@/components/notifications/bell/bell.component';
import { RefresherComponent } from '@/components/refresher/refresher.component';
import { ShipmentCardComponent } from '@/components/shipments/shipment-card/shipment-card.component';
import { ShipmentListingComponent } from '@/components/shipments/shipment-listing/shipment-listing.component';
import { StatusChipComponent } from '@/components/status-chip/status-chip.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import { SessionService } from '@/providers/session/session.service';
import { ChecklistSupplierViewService } from '@/providers/shipments/checklist-supplier-view.service';
import { SessionChecksService } from '@/util/account/session-checks.service';
import { FailureService } from '@/util/failure/failure.service';
import { Lifetime } from '@/util/lifetime/lifetime';
import { NavigationService } from '@/util/navigation/navigation.service';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { readPage } from '@/util/paged-list/page';
import { PlatformService } from '@/util/platform/platform.service';
import { type ChecklistRow, supplierChecklistRow } from '@/util/shipments/checklist-row';
import { ShipmentListing } from '@/util/shipments/shipment-listing';
import { StoreProgress } from './store-progress';
import { SupplierBellService } from './supplier-bell.service';

/** Milliseconds for which a pull takes the tabs and the search away. */
const REFRESH_TIME = 1000;

/**
 * `menuItemClick` compares these ids, so a new entry needs a branch there to do anything. 'HOME'
 * is this page and therefore the active one.
 */
const MENU: readonly MenuItemOptions[] = [
  { id: 'HOME', title: 'Início', menuIcon: 'ios-home', active: true },
  { id: 'PROFILE', title: 'Perfil', menuIcon: 'ios-contact', active: false },
];

/** A carrier's home: the shipments that it has to deliver. */
@Component({
  selector: 'page-checklist-listing-supplier',
  imports: [
    BellComponent,
    CompanyLogoComponent,
    IonContent,
    IonIcon,
    MobileMenuComponent,
    MobileMenuItemComponent,
    RefresherComponent,
    ShipmentCardComponent,
    ShipmentListingComponent,
    StatusChipComponent,
    StoreProgress,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './checklist-listing-supplier.page.html',
  styleUrl: './checklist-listing-supplier.page.scss',
})
export class ChecklistListingSupplierPage {
  private readonly checks = inject(SessionChecksService);
  private readonly failure = inject(FailureService);
  private readonly navigation = inject(NavigationService);
  private readonly service = inject(ChecklistSupplierViewService);
  private readonly session = inject(SessionService);
  private readonly sheet = inject(OptionSheetService);
  private readonly lifetime = new Lifetime();
  protected readonly bell = inject(SupplierBellService);
  protected readonly isWeb = inject(PlatformService).isWeb;

  protected readonly menuItemsOptions = MENU;
  protected readonly isSupplier = this.session.isSupplier;
  protected readonly refreshing = signal(false);
  protected readonly listing = new ShipmentListing<ChecklistRow>({
    active: ChecklistStatusEnum.ACTIVE,
    // Search text, status and page number come from the listing each time it asks;
    // `supplierChecklistRow` turns the records of the answer into the rows that the pages opened
    // from here are given.
    read: async (searchKey, status, page) =>
      readPage(await this.service.getChecklists(searchKey, status, page), supplierChecklistRow),
    onFailure: (error) => this.failure.report(error),
  });

  private readonly seesGraphics = computed(() => this.session.hasPermission('checklist_dashboard_view'));
  /**
   * Either permission is enough, so someone who may create deliveries but not list them gets the
   * option as well.
   */
  private readonly seesDeliveries = computed(
    () =>
      this.session.hasPermission('checklist_delivery_list') ||
      this.session.hasPermission('checklist_delivery_create'),
  );
  protected readonly seesStores = computed(() => this.session.hasPermission('checklist_list_stores'));
  /**
   * True as soon as one option of `presentOptions` would be offered. An option added there with
   * another condition has to be added here too, or a user with that permission alone would count
   * as having none.
   */
  protected readonly hasOptions = computed(
    () => this.seesStores() || this.seesDeliveries() || this.seesGraphics(),
  );

  /** The cards come whenever the server answers, so the pull does not wait for them. */
  protected readonly refreshData = async () => {
    // Set before the requests start and taken back by the clock, not by an answer: the flag falls
    // after one second even if the server takes three.
    this.refreshing.set(true);
    this.lifetime.after(REFRESH_TIME, () => this.refreshing.set(false));
    // Neither call is awaited, so the promise of this function settles at once and a slow server
    // cannot hold the pull open.
    void this.checks.reloadPermissions();
    void this.listing.getChecklists();
  };

  ionViewWillEnter(): void {
    // A permission may have been given or taken since the last visit, and the options depend on
    // it. The listing does not wait for the answer.
    void this.checks.reloadPermissions();
    this.listing.enter();
  }

  protected goToStores(checklist: ChecklistRow): void {
    // The check stands here as well as in the option sheet, so every call of this method passes
    // it; without the permission it does nothing.
    if (this.seesStores()) void this.navigation.push('ChecklistListingSupplierStoresPage', { checklist });
  }

  protected presentOptions(checklist: ChecklistRow): void {
    void this.sheet.choose(
      [
        {
          text: 'Visualizar Lojas',
          icon: 'list-outline',
          when: this.seesStores(),
          handler: () => this.goToStores(checklist),
        },
        {
          text: 'Entregas',
          icon: 'cube-outline',
          when: this.seesDeliveries(),
          handler: () => this.navigation.push('DeliveryOptionsPage', { checklist }),
        },
        {
          text: 'Gráficos',
          icon: 'bar-chart-outline',
          when: this.seesGraphics(),
          handler: () => this.navigation.push('ChecklistGraphicsPage', { checklist }),
        },
      ],
      { title: { plain: checklist.name }, cancel: 'Cancelar' },
    );
  }

  protected menuItemClick(id: string): void {
    // Any other id is ignored, 'HOME' included, since that page is already open.
    if (id === 'PROFILE') void this.navigation.push('ProfilePage');
  }
}
