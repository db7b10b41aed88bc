import { computed, effect, inject, signal } from '@angular/core';
import type { FilterData } from '@/interfaces/dashboard/filter-data';
import type { RankingAverages, RankingRow } from '@/interfaces/dashboard/ranking';
import { IndicatorsStoresService } from '@/providers/dashboard/indicators-stores.service';
import { DashboardUtils } from '@/util/dashboard/dashboard-utils';
import { Lifetime } from '@/util/lifetime/lifetime';
import { NoticeService } from '@/util/notice/notice.service';
import { type Page, readPage } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';
import { PlatformService } from '@/util/platform/platform.service';

/** A ranking with its search and its order, both of which outlast a change of the filter. */
export class RankingList {
  private readonly indicators = inject(IndicatorsStoresService);
  private readonly lifetime = new Lifetime();
  private readonly isWeb = inject(PlatformService).isWeb;
  private readonly notice = inject(NoticeService);

  readonly rows = new PagedList<RankingRow, RankingAverages>((page) => this.load(page), {
    onFailure: () => {
      // An empty table says so itself.
      if (this.rows.rows().length) this.notice.showError();
    },
  });
  /** As `readSort` reads it; at first the server's own order. */
  readonly sort = signal('');
  /** What was last searched for. A search box that is shown again holds it too. */
  readonly searched = signal('');
  private readonly isSeeking = signal(false);

  constructor(readonly filters: () => FilterData) {
    // The desktop changes the page under the user's eyes, while everything else begins with an empty table.
    const isTurning = computed(() => this.isWeb && this.rows.isLoading() && this.rows.rows().length > 0);
    const isCovered = computed(() => this.isSeeking() || isTurning());
    effect((onCleanup) => {
      if (!isCovered()) return;
      const loading = this.notice.showLoading();
      onCleanup(() => void loading.dismiss());
    });
  }

  search(text: string): void {
    this.searched.set(text);
    void this.rows.restart();
  }

  /** The box was emptied, which matters only when its text had been searched for. */
  removeFilter(): void {
    if (this.searched()) this.search('');
  }

  sortBy(sort: string): void {
    this.sort.set(sort);
    void this.rows.restart();
  }

  /** Lists on until the reader's own store is there: the server tells neither its page nor its place. */
  async findOwnStore(): Promise<void> {
    const { rows } = this;
    const isFound = () => rows.rows().some(({ myStore }) => myStore);
    this.isSeeking.set(true);
    for (let page = 1; !isFound() && !this.lifetime.hasEnded && page <= rows.lastPage(); page++) {
      await (this.isWeb ? rows.showPage(page) : rows.loadMore());
      if (rows.hasFailed()) break;
    }
    // A search may have left it out.
    if (this.isWeb && !isFound() && !rows.hasFailed()) await rows.showPage(1);
    this.isSeeking.set(false);
  }

  private async load(page: number): Promise<Page<RankingRow, RankingAverages>> {
    const body = DashboardUtils.getParameters(this.filters(), page, this.searched(), this.sort());
    const answer = await this.indicators.getRankingDashboard(body);
    // Those of a growing list came with its first page.
    const averages = this.isWeb ? answer.acc : (this.rows.answer() ?? answer.acc);
    return { ...readPage(answer), answer: averages };
  }
}
