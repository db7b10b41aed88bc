/*
 * Lists a store's announcements in two tabs, published and finished. The listing object holds the
 * tabs and their pages, and calls back into this page to read one page of one status, whose
 * announcements become cards. The status input picks the first tab before the view is entered, and
 * each entry is then passed on to the listing. Choosing an announcement opens its detail page, and
 * going back leads to the store's home page.
 */
import { Component, inject, input, type OnInit } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { AnnouncementListingComponent } from '@/components/announcements/announcement-listing/announcement-listing.component';
import { CardListingComponent } from '@/components/card-listing/card-listing.component';
import { CustomHeaderComponent } from '@/components/custom-header/custom-header.component';
import { AnnouncementsStatusEnum } from '@/Enums/announcements-status.enum';
import type { ShownAnnouncement } from '@/interfaces/announcements/announcement';
import { AnnouncementsStoreService } from '@/providers/announcements/announcements-store.service';
import { AnnouncementListing } from '@/util/announcements/announcement-listing';
import { storeCard } from '@/util/announcements/listing-cards';
import { onBackButton } from '@/util/navigation/back-button';
import { NavigationService } from '@/util/navigation/navigation.service';
import { readPage } from '@/util/paged-list/page';
import { PlatformService } from '@/util/platform/platform.service';

/** The announcements that a store has received, and how far it is with each. */
@Component({
  selector: 'page-announcements-listing-store',
  imports: [
    AnnouncementListingComponent,
    CardListingComponent,
    CustomHeaderComponent,
    IonContent,
    TranslatePipe,
  ],
  templateUrl: './announcements-listing-store.page.html',
})
export class AnnouncementsListingStorePage implements OnInit {
  /** The tab to open. */
  readonly status = input<'PB' | 'FZ' | null>();

  private readonly navigation = inject(NavigationService);
  private readonly service = inject(AnnouncementsStoreService);
  private readonly texts = inject(TranslateService);
  protected readonly isWeb = inject(PlatformService).isWeb;

  protected readonly listing = new AnnouncementListing({
    tabs: [AnnouncementsStatusEnum.PUBLISHED, AnnouncementsStatusEnum.FINISHED],
    // Runs for one tab and one page at a time. An arrow function, so that `this` is still the page
    // when the listing calls it.
    read: async (status, page) => {
      const { texts, isWeb } = this;
      const answer = await this.service.getAnnouncements(status, null, page);
      return readPage(answer, (announcement) => storeCard(announcement, { texts, isWeb }));
    },
  });

  constructor() {
    onBackButton(() => this.goBack());
  }

  ngOnInit(): void {
    // The input has no value yet while the fields and the constructor run, so this is the first
    // place where the tab can be chosen. With no status given, the listing receives undefined or
    // null.
    this.listing.choose(this.status());
  }

  ionViewWillEnter(): void {
    // Ionic keeps a page alive beneath the one pushed on it, so ngOnInit does not run again on the
    // way back from a detail page. This hook does.
    this.listing.enter();
  }

  protected goToAnnouncementListingStoreDetailPage(announcement: ShownAnnouncement): void {
    void this.navigation.push('AnnouncementListingStoreDetailPage', { announcement });
  }

  protected goBack(): void {
    // Home is set as the root, so the way back is the same whichever page led here.
    void this.navigation.setRoot('HomeStorePage');
  }
}
