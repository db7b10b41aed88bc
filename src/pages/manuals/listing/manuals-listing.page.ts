/*
 * Frames the older list and leaves its state to a ManualListing. The page sets the tab once in
 * ngOnInit and then tells the listing of each entry. That order matters: Angular runs ngOnInit
 * before Ionic's first ionViewWillEnter, so the tab is in place by the time the listing is
 * entered.
 */
import { Component, inject, input, type OnInit } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { CompanyLogoComponent } from '@/components/account/company-logo/company-logo.component';
import { FabComponent } from '@/components/fab/fab.component';
import {
  type ListingTexts,
  ManualListingComponent,
} from '@/components/manuals/manual-listing/manual-listing.component';
import { BellComponent } from '@/components/notifications/bell/bell.component';
import { RefresherComponent } from '@/components/refresher/refresher.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { SessionService } from '@/providers/session/session.service';
import { greetingAt } from '@/util/dates/greeting';
import { type ListingTab, ManualListing } from '@/util/manuals/manual-listing';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PlatformService } from '@/util/platform/platform.service';
import { ListingCard } from './listing-card/listing-card';

/**
 * The empty and end texts are keyed by the tab's code, so a further tab needs an entry in both.
 */
const TEXTS: ListingTexts = {
  empty: { AT: 'store.no_active_manuals', FZ: 'store.no_completed_manuals', RS: 'store.no_draft_manuals' },
  end: {
    AT: 'common.showing_active_manuals',
    FZ: 'store.showing_completed_manuals',
    RS: 'common.showing_draft_manuals',
  },
  noMatch: 'store.no_manual_found',
  loadingMore: 'store.loading_more',
};

/** The older list of manuals, one for head office and stores alike. Only its address leads here. */
@Component({
  selector: 'page-manuals-listing',
  imports: [
    BellComponent,
    CompanyLogoComponent,
    FabComponent,
    IonContent,
    ListingCard,
    ManualListingComponent,
    RefresherComponent,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './manuals-listing.page.html',
  styleUrl: './manuals-listing.page.scss',
})
export class ManualsListingPage implements OnInit {
  /** The tab to open. */
  readonly status = input<ListingTab | null>();

  private readonly navigation = inject(NavigationService);
  protected readonly user = inject(SessionService).user;
  protected readonly isWeb = inject(PlatformService).isWeb;

  /**
   * Worked out once, when the page is made; a return to the page later in the day keeps the same
   * greeting.
   */
  protected readonly greeting = greetingAt();
  protected readonly texts = TEXTS;
  protected readonly listing = new ManualListing({ shortListEnds: 'quietly' });

  ngOnInit(): void {
    // Inputs have no value yet while fields are initialised, so the tab is set here. A later
    // change of the input does not move it, and a missing status opens 'AT'.
    this.listing.status.set(this.status() || 'AT');
  }

  /**
   * Runs on each entry, also on the return from the wizard, whereas ngOnInit runs once.
   */
  ionViewWillEnter(): void {
    this.listing.enter();
  }

  /** This list offers the wizard by role, and naming `manualId` tells the wizard that its opener has decided. */
  protected goToManualsCreatePage(): void {
    void this.navigation.push('ManualsCreatePage', { manualId: undefined });
  }
}
