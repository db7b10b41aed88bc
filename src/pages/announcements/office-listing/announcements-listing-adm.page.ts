/*
 * Shows announcements in tabs, page by page, and leads from each card to editing, reading, results
 * or a sheet of options. The listing object holds the chosen tab and the loaded cards, and calls
 * back into the page to fetch more or to leave after a failure. Session permissions decide what a
 * tap does and which options are offered. The opener's inputs settle the first tab and the way
 * back.
 */
import { Component, computed, inject, input, type OnInit } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { AnnouncementListingComponent } from '@/components/announcements/announcement-listing/announcement-listing.component';
import { CardListingComponent } from '@/components/card-listing/card-listing.component';
import { CustomHeaderComponent, type HeaderButton } from '@/components/custom-header/custom-header.component';
import { RoundButtonComponent } from '@/components/round-button/round-button.component';
import { AnnouncementsStatusEnum } from '@/Enums/announcements-status.enum';
import type { AnnouncementStatusCode, ShownAnnouncement } from '@/interfaces/announcements/announcement';
import { AnnouncementsAdmService } from '@/providers/announcements/announcements-adm.service';
import { SessionService } from '@/providers/session/session.service';
import { AnnouncementActionsService } from '@/util/announcements/announcement-actions.service';
import { AnnouncementListing } from '@/util/announcements/announcement-listing';
import { officeCard } from '@/util/announcements/listing-cards';
import { watchShown } from '@/util/lifetime/while-shown';
import { onBackButton } from '@/util/navigation/back-button';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PageRef } from '@/util/navigation/page-ref';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { readPage } from '@/util/paged-list/page';
import { PlatformService } from '@/util/platform/platform.service';

const { PUBLISHED, FINISHED, DRAFT } = AnnouncementsStatusEnum;

/** The company's announcements as head office follows them: the published ones, the ended ones and the drafts. */
@Component({
  selector: 'page-announcements-listing-adm',
  imports: [
    AnnouncementListingComponent,
    CardListingComponent,
    CustomHeaderComponent,
    IonContent,
    RoundButtonComponent,
    TranslatePipe,
  ],
  templateUrl: './announcements-listing-adm.page.html',
})
export class AnnouncementsListingAdmPage implements OnInit {
  /** The code of the tab to open. */
  readonly status = input<string | null>();
  /** Names the opener. With any, the way back leads there and not to the home. */
  readonly page = input<string | null>();

  private readonly actions = inject(AnnouncementActionsService);
  private readonly navigation = inject(NavigationService);
  private readonly pageRef = inject(PageRef);
  private readonly service = inject(AnnouncementsAdmService);
  private readonly session = inject(SessionService);
  private readonly sheet = inject(OptionSheetService);
  private readonly texts = inject(TranslateService);
  protected readonly isWeb = inject(PlatformService).isWeb;

  /**
   * Read when a failure arrives, which may be long after the user has moved on.
   */
  private readonly isShown = watchShown();

  protected readonly listing = new AnnouncementListing({
    tabs: [PUBLISHED, FINISHED, DRAFT],
    // A store session gets no tab for finished announcements; the other two are offered to
    // everyone who reaches the page.
    offers: (tab) => tab !== FINISHED || !this.session.isStore(),
    read: (status, page) => this.getAnnouncements(status, page),
    // Without the check, a late failure would navigate away from whatever page has since been
    // opened on top.
    afterFailure: () => this.isShown() && this.goBack(),
  });
  protected readonly mayAdd = computed(() => this.session.hasPermission('add_announcement'));
  /**
   * The header gets the button outside the web alone: with the permission a phone has ['add'],
   * while the web has an empty list, as does anyone lacking the permission.
   */
  protected readonly listBtn = computed((): HeaderButton[] => (this.mayAdd() && !this.isWeb ? ['add'] : []));

  constructor() {
    onBackButton(() => this.goBack());
  }

  ngOnInit(): void {
    // Inputs are not yet set in the constructor, where the requested tab would read as undefined.
    this.listing.choose(this.status());
  }

  ionViewWillEnter(): void {
    // Ionic calls this on every entry, also on the return from a page opened above, whereas
    // ngOnInit runs once. What must happen on each visit belongs here.
    this.listing.enter();
  }

  /**
   * The open tab, not the announcement's own status, decides where a tap leads. Outside the
   * drafts, a user without the viewing permission gets no reaction.
   */
  protected openAnnouncement(announcement: ShownAnnouncement): void {
    if (this.listing.status() === DRAFT) {
      void this.actions.goToAnnouncementEdit(announcement);
    } else if (this.session.hasPermission('view_announcement')) {
      void this.navigation.push('AnnouncementListingStoreDetailPage', { announcement, isAdm: true });
    }
  }

  protected openResults(announcement: ShownAnnouncement): void {
    // Checked here as well as in the option sheet, because this method can also be reached without
    // going through the sheet's condition.
    if (!this.session.hasPermission('view_announcement')) return;
    void this.navigation.push('AnnouncementsListingAdmDetailPage', { announcement });
  }

  protected presentOptions(announcement: ShownAnnouncement): void {
    const { actions, listing } = this;
    // Drafts have no results to show, so the condition fails for them even when the permission is
    // there.
    const results = {
      text: 'common.announcement_metrics',
      icon: 'bar-chart-outline',
      when: this.session.hasPermission('view_announcement') && listing.status() !== DRAFT,
      handler: () => this.openResults(announcement),
    };
    // The callback handed to the delete option takes the card out of the loaded list by its id, so
    // the list need not be read again.
    const changes = [
      actions.editOption(announcement),
      actions.deleteOption(announcement, () => listing.announcements.remove(announcement.id)),
    ];
    // On the finished tab the sheet receives the results entry alone; on the published and draft
    // tabs it receives all three, each with its own conditions.
    void this.sheet.choose([results, ...(listing.status() === FINISHED ? [] : changes)], {
      title: { plain: announcement.title },
    });
  }

  protected createAnnouncement(): void {
    void this.navigation.push('AnnouncementsCreatePage');
  }

  protected goBack(): void {
    void (this.page() ? this.pageRef.close() : this.navigation.setRoot('HomePage'));
  }

  /**
   * Works with the tab it was asked for and not with the listing's current one. If the user
   * switches while the answer is on its way, the cards are still built for the tab they were
   * requested for.
   */
  private async getAnnouncements(tab: AnnouncementStatusCode, page: number) {
    const { session, texts, isWeb } = this;
    // Either permission is enough for a card to show its options button.
    const showMoreOptions =
      session.hasPermission('edit_announcement') || session.hasPermission('remove_announcement');
    const answer = await this.service.getAnnouncements(tab, null, page);
    return readPage(answer, (announcement) =>
      officeCard(announcement, { texts, isWeb, tab, showMoreOptions }),
    );
  }
}
