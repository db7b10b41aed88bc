import { computed, inject, signal } from '@angular/core';
import type { AnnouncementStatusCode } from '@/interfaces/announcements/announcement';
import { CustomTab } from '@/interfaces/custom-tab';
import { AnnouncementsAdmService } from '@/providers/announcements/announcements-adm.service';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { NoticeService } from '@/util/notice/notice.service';
import type { Page } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';

const TITLES = { PB: 'common.active', FZ: 'common.expired', RS: 'common.drafts' };

interface ListingOptions<Tab, Card> {
  /** The first is chosen unless `choose` is told another. */
  readonly tabs: readonly Tab[];
  /** Whether this user is shown the tab; all are unless this says no. */
  readonly offers?: (tab: Tab) => boolean;
  readonly read: (status: Tab, page: number) => Promise<Page<Card>>;
  /** After the user has been told that a page of the list has failed. */
  readonly afterFailure?: () => void;
}

/** What a store's and head office's list of announcements have in common: tabs with their totals, and the cards. */
export class AnnouncementListing<Tab extends AnnouncementStatusCode, Card> {
  private readonly notice = inject(NoticeService);
  private readonly service = inject(AnnouncementsAdmService);
  private readonly tracking = inject(UsageTrackingService);

  private readonly chosen = signal<string | null | undefined>(null);
  private readonly statusTotals = new LatestLoad(() => this.loadStatusTotal(), {
    onFailure: () =>
      this.notice.feedbackByKey(
        'common.oops',
        'announcement.failed_to_load_the_count_of_announcements_by_status',
        'error',
      ),
  });

  readonly status = computed(() => {
    const { tabs } = this.options;
    return tabs.find((tab) => tab === this.chosen()) ?? tabs[0];
  });
  /** Each counts 0 until the totals have come; one that they leave out has no count. */
  readonly tabs = computed(() => {
    const totals = this.statusTotals.value();
    const { tabs, offers = () => true } = this.options;
    return tabs
      .filter(offers)
      .map((tab) => new CustomTab(tab, TITLES[tab], totals ? totals.get(tab)?.toString() : '0'));
  });
  readonly announcements = new PagedList((page) => this.options.read(this.status(), page), {
    covers: () => true,
    onFailure: () => {
      this.notice.showError();
      this.options.afterFailure?.();
    },
  });

  constructor(private readonly options: ListingOptions<Tab, Card>) {}

  /** Before the first visit. */
  choose(status: string | null | undefined): void {
    this.chosen.set(status);
  }

  /** On each visit. A return finds the rows as they were, with what has changed meanwhile. */
  enter(): void {
    this.tracking.screen('Acessou a listagem de comunicados');
    if (this.announcements.rows().length) void this.announcements.renew();
    else void this.announcements.restart();
    void this.statusTotals.reload();
  }

  statusChanged(status: Tab): void {
    this.choose(status);
    void this.announcements.restart();
  }

  private async loadStatusTotal(): Promise<ReadonlyMap<string, number>> {
    const { data } = await this.service.getStatusTotal(this.options.tabs.join(','));
    return new Map(data.map(({ status, total }) => [status, total]));
  }
}
