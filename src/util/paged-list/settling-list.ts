import { computed, inject, signal } from '@angular/core';
import { statusOf } from '@/http-service/server-error';
import { Lifetime } from '@/util/lifetime/lifetime';
import { watchShown } from '@/util/lifetime/while-shown';
import type { LoadingHandle } from '@/util/notice/loading-notices';
import { NoticeService } from '@/util/notice/notice.service';
import { topOverlay } from '@/util/navigation/back-button';
import { PlatformService } from '@/util/platform/platform.service';
import type { Page } from './page';
import { PagedList } from './paged-list';

/** The loading notice outlasts the answer by so many milliseconds, in which the rows' pictures arrive. */
const SETTLING = 1000;

export interface SettlingOptions {
  /** The key of the notice that the list has ended. */
  readonly endNotice: string;
  /** Whether the first page comes behind the loading notice; it does unless this says no. */
  readonly coversFirstPage?: () => boolean;
  /**
   * When the end is told of where the first page holds all. By default that is "on-scroll": a phone tells as the user
   * scrolls there, and the desktop does not.
   */
  readonly shortListEnds?: 'on-scroll' | 'at-once' | 'quietly';
  /** Once the screen is free again. */
  readonly onFailure: (error: unknown, load: { readonly coveredScreen: boolean }) => unknown;
}

/**
 * A list that can be pulled down, grows by a button on the desktop and by scrolling elsewhere, and tells in a notice
 * when the user has come to its end. Only the button and the first page cover the screen.
 */
export class SettlingList<Row> {
  private readonly notice = inject(NoticeService);
  private readonly isWeb = inject(PlatformService).isWeb;
  private readonly lifetime = new Lifetime();
  private readonly isShown = watchShown();

  private isPulled = false;
  private coveredScreen = false;
  private settled = Promise.resolve();

  readonly list = new PagedList((page) => this.load(page), {
    readQuietly: (page) => this.ask(page),
    onFailure: (error) => this.fail(error),
  });
  /** The user has gone through further pages to the last. */
  readonly isAtEnd = computed(() => this.list.page() > 1 && !this.list.hasMore());
  /** For the page to set. */
  readonly hasScrolled = signal(false);
  /** The end of a short list is in sight at once, and the user has not asked for more by that. */
  readonly awaitsScroll = computed(() => {
    const { length } = this.list.rows();
    return length > 0 && length === this.list.total() && this.list.showsMore() && !this.hasScrolled();
  });

  constructor(
    private readonly read: (page: number) => Promise<Page<Row>>,
    private readonly options: SettlingOptions,
  ) {}

  /** From the first page; ends when the screen is free again. A list that was pulled down has a spinner of its own. */
  async restart({ isPulled = false } = {}): Promise<void> {
    this.isPulled = isPulled;
    this.hasScrolled.set(false);
    await this.list.restart();
    await this.settled;
  }

  private async load(number: number): Promise<Page<Row>> {
    const { coversFirstPage = () => true } = this.options;
    this.coveredScreen = number === 1 ? !this.isPulled && coversFirstPage() : this.isWeb;
    const loading = this.coveredScreen ? this.notice.showLoading() : null;
    let pause = loading ? SETTLING : 0;
    try {
      return await this.ask(number);
    } catch (error) {
      if (statusOf(error) === 401) pause = 0;
      throw error;
    } finally {
      this.settled = this.settle(loading, pause, number);
    }
  }

  /** A short list whose end is told on scrolling has a second page, to which the user scrolls. */
  private async ask(number: number): Promise<Page<Row>> {
    const { shortListEnds = 'on-scroll' } = this.options;
    const page = await this.read(number);
    const isOnlyPage = number === 1 && page.rows.length > 0 && page.rows.length === page.total;
    return isOnlyPage && !this.isWeb && shortListEnds === 'on-scroll' ? { ...page, lastPage: 2 } : page;
  }

  private async settle(loading: LoadingHandle | null, pause: number, page: number): Promise<void> {
    await this.lifetime.wait(pause);
    await loading?.dismiss();
    const isCovered = !this.isShown() || !!topOverlay();
    if (!isCovered && page === this.list.page() && (this.isAtEnd() || this.endsAtOnce())) {
      this.notice.feedbackByKey('common.warning', this.options.endNotice);
    }
  }

  private endsAtOnce(): boolean {
    const { list } = this;
    return this.options.shortListEnds === 'at-once' && list.rows().length > 0 && !list.hasMore();
  }

  private async fail(error: unknown): Promise<void> {
    const { coveredScreen } = this;
    await this.settled;
    if (!this.lifetime.hasEnded) this.options.onFailure(error, { coveredScreen });
  }
}
