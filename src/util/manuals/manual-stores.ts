import { computed, inject } from '@angular/core';
import type { ManualStoreRow, StoreGrouping } from '@/interfaces/manuals/manual-follow-up';
import type { ManualStoreStatusCode } from '@/interfaces/manuals/status-codes';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { NoticeService } from '@/util/notice/notice.service';
import { type Page, readPage } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';
import { PausedSearch } from '@/util/search/paused-search';

/** Which of a manual's stores are listed; all of them, unless it says more. */
interface StoreChoice {
  readonly manualId: number;
  readonly by?: StoreGrouping | 'All' | null;
  /** The group's, or the person's. */
  readonly byId?: number;
  readonly status?: ManualStoreStatusCode | null;
}

/** The stores of a manual, searched on the server. A field of the page that shows them in `pm-store-table`. */
export class ManualStores {
  private readonly manuals = inject(ManualsService);
  private readonly notice = inject(NoticeService);

  readonly search = new PausedSearch(() => this.list.restart());
  readonly list = new PagedList((page) => this.getStores(page), {
    covers: () => true,
    onFailure: () => this.notice.showError(),
  });
  readonly hasRows = computed(() => this.list.rows().length > 0);

  constructor(private readonly choice: () => StoreChoice) {}

  /** Those that the user has come to stay, with what has changed meanwhile: an evaluation may have moved one. */
  reload(): void {
    if (this.hasRows() && this.search.isSettled()) void this.list.renew();
    else this.search.submit();
  }

  /** How many the list would have with another status and without a search. */
  async count(status: ManualStoreStatusCode): Promise<number> {
    const { manualId, by, byId = null } = this.choice();
    return readPage(await this.manuals.getStoresBy(by || 'All', byId, manualId, status, 1)).total ?? 0;
  }

  private async getStores(page: number): Promise<Page<ManualStoreRow>> {
    const { manualId, by, byId = null, status = null } = this.choice();
    return readPage(
      await this.manuals.getStoresBy(by || 'All', byId, manualId, status, page, this.search.text()),
    );
  }
}
