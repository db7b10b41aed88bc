/*
 * Hosts head office's list of shipments and decides when it loads and where going back leads. One
 * OfficeListing holds the tab, the filters and the rows, and OfficeActions works on that same
 * object, so a removal made there changes what is listed here. The opening tab is set once on
 * initialisation, and each visit then loads through ionViewWillEnter. The back button and a failed
 * load of the rows end in the same goBack.
 */
import { Component, inject, input, type OnInit } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { CustomTabComponent } from '@/components/custom-tab/custom-tab.component';
import { RoundButtonComponent } from '@/components/round-button/round-button.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import { watchShown } from '@/util/lifetime/while-shown';
import { onBackButton } from '@/util/navigation/back-button';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PageRef } from '@/util/navigation/page-ref';
import { PlatformService } from '@/util/platform/platform.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { FilterBar } from './filter-bar/filter-bar';
import { OfficeActions } from './office-actions';
import { OfficeCards } from './office-cards/office-cards';
import { OfficeListing } from './office-listing';
import { OfficeTable } from './office-table/office-table';

/** The company's shipments as head office follows them: a table on the desktop, cards on a phone. */
@Component({
  selector: 'page-checklist-listing-adm',
  imports: [
    CommonEmptyListingComponent,
    CustomTabComponent,
    FilterBar,
    IonContent,
    OfficeCards,
    OfficeTable,
    RoundButtonComponent,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './checklist-listing-adm.page.html',
})
export class ChecklistListingAdmPage implements OnInit {
  /** The tab to open. */
  readonly status = input<ChecklistStatusEnum | ''>();
  /** Names the opener. With any, the way back leads there and not to the home. */
  readonly page = input<string>();

  private readonly navigation = inject(NavigationService);
  private readonly pageRef = inject(PageRef);
  private readonly tracking = inject(UsageTrackingService);
  private readonly isShown = watchShown();
  protected readonly isWeb = inject(PlatformService).isWeb;

  /**
   * The callback runs after the rows have failed to load. Such a failure can arrive when the user
   * has already moved on, and without the isShown check it would navigate away from whatever page
   * is open by then.
   */
  protected readonly listing = new OfficeListing(() => this.isShown() && this.goBack());
  /**
   * Both objects call inject() in their own fields, so they have to be created while the component
   * is being constructed, not in a later hook.
   */
  protected readonly actions = new OfficeActions(this.listing);

  constructor() {
    onBackButton(() => this.goBack());
  }

  ngOnInit(): void {
    // Inputs are not bound yet in the constructor, hence this hook. The signal is set directly
    // because statusChanged would start a load of its own before enter() does. An empty or absent
    // status opens the active tab.
    this.listing.status.set(this.status() || ChecklistStatusEnum.ACTIVE);
  }

  ionViewWillEnter(): void {
    this.tracking.screen('Acessou a listagem de envios');
    this.listing.enter();
  }

  protected goBack(): void {
    void (this.page() ? this.pageRef.close() : this.navigation.setRoot('HomePage'));
  }
}
