import { inject } from '@angular/core';
import type { ChecklistStorePage } from '@/interfaces/shipments/checklist-store';
import { NoticeService } from '@/util/notice/notice.service';
import { readPage } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';
import { PausedSearch } from '@/util/search/paused-search';

/** Stores of a shipment among which a carrier searches. A failure leaves the rows as they are. */
export class DeliveryStores {
  private readonly notice = inject(NoticeService);

  readonly search: PausedSearch = new PausedSearch(() => this.deliveries.showPage(1));
  readonly deliveries = new PagedList((page) => this.getDeliveries(page), {
    covers: (page) => page === 1,
    onFailure: () =>
      this.notice.showFeedback('Ops!', 'Ocorreu um erro, tente novamente mais tarde!', 'error'),
  });

  constructor(private readonly read: (search: string, page: number) => Promise<ChecklistStorePage>) {}

  /** On each visit: the search stays, and the list begins anew. */
  enter(): void {
    this.search.submit();
  }

  private async getDeliveries(page: number) {
    return readPage(await this.read(this.search.text(), page));
  }
}
