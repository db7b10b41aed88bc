/*
 * Connects the listing of manuals to the page's life and its parameters. The tab from the opener
 * is put into `listing` before the page is entered for the first time, and each entering then goes
 * to `listing.enter()`. The segment is read through a function, so the listing sees the input as
 * it stands at the time of the call. The page also provides the `CardActions` that its cards
 * inject.
 */
import { Component, inject, input, type OnInit } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import {
  type ListingTexts,
  ManualListingComponent,
} from '@/components/manuals/manual-listing/manual-listing.component';
import { BellComponent } from '@/components/notifications/bell/bell.component';
import { RefresherComponent } from '@/components/refresher/refresher.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { type ListingTab, ManualListing } from '@/util/manuals/manual-listing';
import { onBackButton } from '@/util/navigation/back-button';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PageRef } from '@/util/navigation/page-ref';
import { PlatformService } from '@/util/platform/platform.service';
import { CardActions } from './card-actions';
import { ManualCard } from './manual-card/manual-card';

/**
 * Translation keys, not texts. `empty` and `end` are looked up by the code of the tab.
 */
const TEXTS: ListingTexts = {
  empty: { AT: 'store.no_manual_active', FZ: 'store.no_manual_completed', RS: 'store.no_manual_draft' },
  end: {
    AT: 'common.showing_active_manuals',
    FZ: 'store.showing_completed_manuals',
    RS: 'store.showing_draft_manuals',
  },
  noMatch: 'common.no_manual_found',
  loadingMore: 'common.loading_more',
};

/** The manuals through which a store works. Head office comes here only from a notice that names no manual. */
@Component({
  selector: 'page-manuals-stores-view-listing',
  imports: [
    BellComponent,
    IonContent,
    ManualCard,
    ManualListingComponent,
    RefresherComponent,
    TitleBarComponent,
    TranslatePipe,
  ],
  providers: [CardActions],
  templateUrl: './manuals-stores-view-listing.page.html',
  styleUrl: './manuals-stores-view-listing.page.scss',
})
export class ManualsStoresViewListingPage implements OnInit {
  /** The tab to open. */
  readonly status = input<ListingTab | null>();
  /** The id of the segment to which the list keeps. */
  readonly segmentation = input<number | string | null>();
  /** Names the opener. With any, the way back leads there and not to the store's home. */
  readonly page = input<string | null>();

  private readonly navigation = inject(NavigationService);
  private readonly pageRef = inject(PageRef);
  protected readonly isWeb = inject(PlatformService).isWeb;

  protected readonly texts = TEXTS;
  /**
   * Inputs have no value yet while fields are initialised, hence a function. `||` turns 0 and
   * undefined into null.
   */
  protected readonly listing = new ManualListing({ segmentationId: () => this.segmentation() || null });

  constructor() {
    // `goBack` reads `page()` when it is called, so registering it before the inputs are set does
    // no harm.
    onBackButton(() => this.goBack());
  }

  ngOnInit(): void {
    // Null and undefined open the active manuals. The input is read this once, so the user's later
    // choice of a tab is not overwritten.
    this.listing.status.set(this.status() || 'AT');
  }

  ionViewWillEnter(): void {
    // Ionic calls this on a return from a page on top as well, not just on the first visit.
    this.listing.enter();
  }

  protected goBack(): void {
    void (this.page() ? this.pageRef.close() : this.navigation.setRoot('HomeStorePage'));
  }
}
