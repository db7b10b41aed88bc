/*
 * Presents one announcement, reports how far its reader has got, and guards the way out while it
 * is unread. The reading object holds the progress and talks to the server, and the video object
 * works on top of it. What the template shows is derived from the input, a later renewal and that
 * progress, so a change in any of them flows through by itself. Confirming and leaving meet in one
 * place: both can highlight what is still pending and start the video.
 */
import { Component, computed, inject, input, type OnInit, signal, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { AnnouncementBodyComponent } from '@/components/announcements/announcement-body/announcement-body.component';
import type { MediaProgressEvent } from '@/components/announcements/card-attached/card-attached.component';
import { CustomHeaderComponent } from '@/components/custom-header/custom-header.component';
import { RoundButtonComponent } from '@/components/round-button/round-button.component';
import { TagInfoIconEnum } from '@/Enums/tag-info-icon.enum';
import { CheckIcon } from '@/icons/icons/check.icon';
import type { ShownAnnouncement } from '@/interfaces/announcements/announcement';
import { TypeNotificationEnum } from '@/interfaces/modal-notification';
import { SessionService } from '@/providers/session/session.service';
import { AlertService } from '@/util/alert/alert.service';
import { AnnouncementUtils } from '@/util/announcements/announcement-utils';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { watchShown } from '@/util/lifetime/while-shown';
import { onBackButton } from '@/util/navigation/back-button';
import { NavigationService } from '@/util/navigation/navigation.service';
import { onReturn, PageRef } from '@/util/navigation/page-ref';
import { NetworkService } from '@/util/network/network.service';
import { NoticeService } from '@/util/notice/notice.service';
import { PhotoswipeService } from '@/util/photos/photoswipe.service';
import { PlatformService } from '@/util/platform/platform.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { AnnouncementReading } from './announcement-reading';
import { ReadingNotices } from './reading-notices';
import { VideoWatching } from './video-watching';

/** One announcement, which a store reads and confirms, and head office only looks at. */
@Component({
  selector: 'page-announcement-listing-store-detail',
  imports: [
    AnnouncementBodyComponent,
    CheckIcon,
    CustomHeaderComponent,
    IonContent,
    ReadingNotices,
    RoundButtonComponent,
    TranslatePipe,
  ],
  templateUrl: './announcement-listing-store-detail.page.html',
  styleUrl: './announcement-listing-store-detail.page.scss',
})
export class AnnouncementListingStoreDetailPage implements OnInit {
  readonly announcement = input.required<ShownAnnouncement>();
  /** Head office looks at it: nothing is reported, and nothing confirmed. */
  readonly isAdm = input<boolean | null>();
  /** Names the opener, on which the way back depends. */
  readonly page = input<'dashboard' | 'chatting' | null>();

  private readonly alerts = inject(AlertService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly pageRef = inject(PageRef);
  private readonly session = inject(SessionService);
  private readonly texts = inject(TranslateService);
  private readonly tracking = inject(UsageTrackingService);
  private readonly viewer = inject(PhotoswipeService);
  /**
   * Opening takes a request, and by its answer the user may already be elsewhere.
   */
  private readonly isShown = watchShown();
  /**
   * Reading it before the view exists throws, so it is used in handlers and not during
   * construction.
   */
  private readonly content = viewChild.required(IonContent);

  protected readonly isWeb = inject(PlatformService).isWeb;
  protected readonly isOnline = inject(NetworkService).isOnline;

  /**
   * Receives the input signals themselves, not their values: a required input read in a field
   * initializer throws, as it has not been set yet.
   */
  protected readonly reading = new AnnouncementReading(this.announcement, this.isAdm);
  protected readonly video = new VideoWatching(this.reading);
  /** The confirmation was pressed too early. */
  protected readonly blockSave = signal(false);
  /** What is still to be seen or heard is highlighted. */
  protected readonly mark = signal(false);
  protected readonly stopAudio = signal(false);

  /** For whoever comes back to it after a while. */
  private readonly renewed = new LatestLoad(() => this.reading.renew());
  /**
   * Until a renewal has delivered something, the announcement passed by the opener is used.
   */
  private readonly held = computed((): ShownAnnouncement => this.renewed.value() ?? this.announcement());
  /** The record with the latest metrics, and with what its opener has not worked out. */
  protected readonly shown = computed(() => {
    const announcement = this.held();
    const view = { isWeb: true, isAdm: !this.reading.isStore() };
    // Later entries win. Values worked out here are defaults, which the announcement's own fields
    // replace: if it already carries tagsInfo, that one stays. The attachments come last, because
    // the progress is newer than what the record holds. Without covers the image is undefined.
    return {
      image: announcement.covers.at(0)?.url,
      ...AnnouncementUtils.getTimeLeftAndFastTagStore(announcement, this.texts, view),
      ...announcement,
      attachments: this.reading.progress().attachments(),
    };
  });
  /**
   * Of the worked-out tags only those with the time icon are kept, and the reading time follows
   * them.
   */
  protected readonly tags = computed(() => [
    ...this.shown().tagsInfo.filter(({ icon }) => icon === TagInfoIconEnum.TIME),
    AnnouncementUtils.readingTimeTag(this.held(), this.texts),
  ]);

  constructor() {
    onBackButton(() => this.goBack());
    // A return from a page above asks for fresh data, while the first opening is left to ngOnInit.
    onReturn(() => this.renewed.renew());
  }

  ngOnInit(): void {
    // An announcement that could not be opened sends the user back, unless they have left in the
    // meantime.
    void this.reading.openAnnouncement().then((isOpen) => {
      if (!isOpen && this.isShown()) this.goBack();
    });
  }

  ionViewWillEnter(): void {
    this.tracking.screen('Acessou um Comunicado');
    // Lowered on each entry: setting a signal to the value it already has notifies nobody, so the
    // next leave would otherwise go unnoticed.
    this.stopAudio.set(false);
  }

  /** Beneath another page nobody could silence it. */
  ionViewWillLeave(): void {
    this.video.pause();
    this.stopAudio.set(true);
  }

  protected setInfoMetric({ attachId, type, data }: MediaProgressEvent): void {
    void this.reading.setMetric({ attachment_id: attachId, type }, data);
  }

  protected openImage(src: string): void {
    void this.viewer.openImage([{ src }]);
  }

  /**
   * While something is still pending, nothing is sent; the page explains itself by its highlights
   * instead. When the confirmation does not succeed, no success is shown or tracked, and the page
   * stays where it was.
   */
  protected async confirmReadAnnouncement(): Promise<void> {
    if (this.reading.progress().disabledReadConfirmation()) {
      this.blockSave.set(true);
      this.detachPendences();
    } else if (await this.reading.readAnnouncement()) {
      this.notice.feedbackByKey('store.notice', 'store.confirm_read_success', 'success');
      this.tracking.action('Confirmou leitura do comunicado');
      await this.content().scrollToTop();
    }
  }

  protected goToAnnouncementsListingAdmDetailPage(): void {
    if (!this.session.hasPermission('view_announcement')) return;
    // Hands over the merged record, so the results page starts from the renewed data and not from
    // what the opener passed.
    void this.navigation.push('AnnouncementsListingAdmDetailPage', { announcement: this.shown() });
  }

  /**
   * Head office without a named opener goes to the listing, on the tab of this announcement's
   * status. Otherwise an unread announcement asks first, except when opened from the dashboard.
   * For example, an unread one opened from 'chatting' asks, while the same one opened from
   * 'dashboard' closes at once.
   */
  protected goBack(): void {
    const pageOrigin = this.page();
    if (this.isAdm() && !pageOrigin) {
      void this.navigation.push('AnnouncementsListingAdmPage', { status: this.announcement().status.code });
    } else if (!this.reading.progress().read() && pageOrigin !== 'dashboard') {
      void this.askBeforeLeaving();
    } else {
      void this.pageRef.close();
    }
  }

  /**
   * Has three outcomes: the link leaves, the button stays and points out what is pending, and
   * closing the notice by other means changes nothing.
   */
  private async askBeforeLeaving(): Promise<void> {
    // Nothing shows above the full screen.
    this.video.videoFullscreen.set(false);
    const { confirm, linkClick } = await this.alerts.notify({
      type: TypeNotificationEnum.ALERTLEAVE,
      title: 'store.announcement_leave_notice_title',
      message: 'store.announcement_leave_notice_message',
      button: 'store.announcement_leave_notice_confirm_button',
      link: 'store.announcement_leave_notice_footer_link',
    });
    // Closes the page directly, since going through goBack would ask the same question again.
    if (linkClick) await this.pageRef.close();
    else if (confirm) this.detachPendences();
  }

  /**
   * Shared by an early confirmation and by the reader who decides to stay. The highlight stays on
   * afterwards, as nothing here lowers it.
   */
  private detachPendences(): void {
    this.mark.set(true);
    // Scrolls on the web alone, and only while the confirmation is still blocked. A reader who has
    // seen everything and merely has to confirm keeps their position.
    if (this.isWeb && this.reading.progress().disabledReadConfirmation()) void this.content().scrollToTop();
    this.video.playIfPending();
  }
}
