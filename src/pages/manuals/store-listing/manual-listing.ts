import { computed, inject, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { statusOf } from '@/http-service/server-error';
import type { Manual } from '@/interfaces/manuals/manual';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { FailureService } from '@/util/failure/failure.service';
import { ManualUtils } from '@/util/manuals/manual-utils';
import { type Page, readPage } from '@/util/paged-list/page';
import { SettlingList } from '@/util/paged-list/settling-list';
import type { ListingTab } from './listing-tabs';

/** The manuals of one tab and one search, page by page. A field of the listing page. */
export class ManualListing {
  private readonly failure = inject(FailureService);
  private readonly service = inject(ManualsService);
  private readonly translate = inject(TranslateService);

  readonly status = signal<ListingTab>('AT');
  /** Null until the user has typed for the first time. */
  readonly manualSearch = signal<string | null>(null);
  readonly manualsTotalUnfiltered = signal(0);
  readonly paging = new SettlingList((page) => this.read(page), {
    endNotice: 'common.displaying_all',
    // Only a load that covers the screen ends the session on a 401.
    onFailure: (error, { coveredScreen }) =>
      coveredScreen && statusOf(error) === 401 && this.failure.endSession(),
  });
  readonly list = this.paging.list;
  /** A failure stands in the place of all cards. */
  readonly manuals = computed(() => (this.list.hasFailed() ? [] : this.list.rows()));

  constructor(private readonly segmentationId: () => number | string | null) {}

  private async read(number: number): Promise<Page<Manual>> {
    const [status, search] = [this.status(), this.manualSearch()];
    const answer = await this.service.getManuals(status, number, search, '', false, this.segmentationId());
    if (!search && status === this.status()) this.manualsTotalUnfiltered.set(answer.meta.total);
    return readPage(answer, (manual) => ({
      ...ManualUtils.mapPeriodManual(manual, this.translate),
      simpleOrientation: ManualUtils.simpleOrientation(manual),
    }));
  }
}
