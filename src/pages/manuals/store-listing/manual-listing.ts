import { computed, inject, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { statusOf } from '@/http-service/server-error';
import type { Manual } from '@/interfaces/manuals/manual';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { FailureService } from '@/util/failure/failure.service';
import { Lifetime } from '@/util/lifetime/lifetime';
import { ManualUtils } from '@/util/manuals/manual-utils';
import { type LoadingHandle, NoticeService } from '@/util/notice/notice.service';
import { type Page, readPage } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';
import { PlatformService } from '@/util/platform/platform.service';
import type { ListingTab } from './listing-tabs';

/** The loading notice outlasts the answer by so many milliseconds, in which the covers arrive. */
const SETTLING = 1000;

/** The manuals of one tab and one search, page by page. A field of the listing page. */
export class ManualListing {
  private readonly failure = inject(FailureService);
  private readonly notice = inject(NoticeService);
  private readonly service = inject(ManualsService);
  private readonly translate = inject(TranslateService);
  private readonly isWeb = inject(PlatformService).isWeb;
  private readonly lifetime = new Lifetime();

  private isPulled = false;
  private settled = Promise.resolve();

  readonly status = signal<ListingTab>('AT');
  /** Null until the user has typed for the first time. */
  readonly manualSearch = signal<string | null>(null);
  readonly manualsTotalUnfiltered = signal(0);
  readonly list = new PagedList((page) => this.load(page), { onFailure: () => undefined });
  /** A failure stands in the place of all cards. */
  readonly manuals = computed(() => (this.list.hasFailed() ? [] : this.list.rows()));
  /** The user has gone through further pages to the last. */
  readonly isAtEnd = computed(() => this.list.page() > 1 && !this.list.hasMore());

  constructor(private readonly segmentationId: () => number | string | null) {}

  /** From the first page; ends when the screen is free again. A list that was pulled down has a spinner of its own. */
  async getManuals({ isPulled = false } = {}): Promise<void> {
    this.isPulled = isPulled;
    await this.list.restart();
    await this.settled;
  }

  /** Only a load that covers the screen ends the session on a 401. */
  private async load(page: number): Promise<Page<Manual>> {
    const coversScreen = page === 1 ? !this.isPulled : this.isWeb;
    const loading = coversScreen ? this.notice.showLoading() : null;
    try {
      return await this.read(page);
    } catch (error) {
      if (loading && statusOf(error) === 401) void loading.dismiss().then(() => this.failure.endSession());
      throw error;
    } finally {
      this.settled = this.settle(loading, page);
    }
  }

  private async read(number: number): Promise<Page<Manual>> {
    const [status, search] = [this.status(), this.manualSearch()];
    const answer = await this.service.getManuals(status, number, search, '', false, this.segmentationId());
    if (!search && status === this.status()) this.manualsTotalUnfiltered.set(answer.meta.total);
    const page = readPage(answer, (manual) => ({
      ...ManualUtils.mapPeriodManual(manual, this.translate),
      simpleOrientation: ManualUtils.simpleOrientation(manual),
    }));
    // A phone tells of the list's end when the user scrolls there, also where the first page holds all.
    const isOnlyPage = number === 1 && page.rows.length > 0 && page.rows.length === page.total;
    return isOnlyPage && !this.isWeb ? { ...page, lastPage: 2 } : page;
  }

  private async settle(loading: LoadingHandle | null, page: number): Promise<void> {
    const isOpen = await this.lifetime.wait(loading ? SETTLING : 0);
    await loading?.dismiss();
    if (isOpen && page === this.list.page() && this.isAtEnd()) {
      this.notice.feedbackByKey('common.warning', 'common.displaying_all');
    }
  }
}
