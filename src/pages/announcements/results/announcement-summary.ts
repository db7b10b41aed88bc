/*
 * Joins the announcement that the page was opened with to three separate loads: a refreshed copy,
 * the shares of stores by state, and the groups. Each public method starts one reload and returns
 * at once, and the computed signals pick up the value when it is there. Until then they fall back
 * on the given announcement, on zero percentages and on an empty list, so a reader needs no check
 * for loading.
 */
import { computed, inject, type Signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { recordOf } from '@/http-service/record-of';
import type {
  Announcement,
  AnnouncementStoreStatus,
  ShownAnnouncement,
} from '@/interfaces/announcements/announcement';
import type { AnnouncementCardData } from '@/interfaces/announcements/announcement-card-data';
import { AnnouncementsAdmService } from '@/providers/announcements/announcements-adm.service';
import { AnnouncementUtils } from '@/util/announcements/announcement-utils';
import { dayjs } from '@/util/dates/dates';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { NoticeService } from '@/util/notice/notice.service';

/** What the results page knows of the announcement as a whole. A failure is told, and the page goes on without. */
export class AnnouncementSummary {
  private readonly notice = inject(NoticeService);
  private readonly service = inject(AnnouncementsAdmService);
  private readonly texts = inject(TranslateService);

  /**
   * Must stand above the three loads, which take it while the fields are being initialised.
   */
  private readonly telling = { onFailure: () => this.notice.showError() };
  private readonly refreshed = new LatestLoad(
    async () => recordOf(await this.service.getAnnouncementsView(this.given().id)),
    this.telling,
  );
  private readonly shares = new LatestLoad(
    async () => recordOf(await this.service.getAnnouncementsStatus({ id: this.given().id })),
    this.telling,
  );
  private readonly ownGroups = new LatestLoad(
    async () => (await this.service.getGroups(this.given().id)).data,
    this.telling,
  );

  readonly announcement = computed((): Announcement => this.refreshed.value() ?? this.given());
  /** To which it has gone. */
  readonly groups = computed(() => this.ownGroups.value() ?? []);
  readonly cardData = computed((): AnnouncementCardData => {
    const announcement = this.announcement();
    // A time of 0 or '0' becomes '-'. A missing one goes through NaN, because Number(null) would
    // be 0 and would turn it into '-' as well.
    const { averageReadingTime } = announcement;
    const shares = this.shares.value();
    // Gives 0 both before the shares have come and when the list for a state is empty.
    const percentageOf = (code: AnnouncementStoreStatus) => shares?.[code].at(0)?.percentage ?? 0;
    return {
      id: announcement.id,
      title: announcement.title,
      image: announcement.covers.at(0)?.url,
      publicatedAt: dayjs(announcement.dtStart).toDate(),
      timeLeft: AnnouncementUtils.getTimeLeft(announcement, this.texts, { isStore: false }).timeLeft,
      readTime: Number(averageReadingTime ?? NaN) === 0 ? '-' : averageReadingTime,
      notOpenPercentage: percentageOf('NV'),
      openPercentage: percentageOf('AB'),
      readPercentage: percentageOf('LD'),
      activateAnimations: !!shares,
    };
  });

  /**
   * Field initialisers may run before this signal is assigned, so they read it only inside
   * closures.
   */
  constructor(private readonly given: Signal<ShownAnnouncement>) {}

  refreshAnnouncementData(): void {
    void this.refreshed.reload();
  }

  loadGroups(): void {
    void this.ownGroups.reload();
  }

  getAnnouncementStatus(): void {
    void this.shares.reload();
  }
}
