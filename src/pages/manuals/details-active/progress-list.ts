/*
 * Loads one complete list of progress rows and filters it by name in memory. Typing changes only
 * the search text, from which the rows are recomputed without a new request.
 */
import { computed, inject } from '@angular/core';
import type { ApiResponse } from '@/http-service/http.service';
import { recordOf } from '@/http-service/record-of';
import type { ManualProgressRow, StoreGrouping } from '@/interfaces/manuals/manual-follow-up';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { NoticeService } from '@/util/notice/notice.service';
import { PausedSearch } from '@/util/search/paused-search';

/** A manual's progress by group, commercial user or supervisor. It comes whole and is searched on the device. */
export class ProgressList {
  private readonly notice = inject(NoticeService);
  /**
   * The request is looked up inside a function because field initialisers can run before
   * constructor parameters are assigned.
   */
  readonly answer = new LatestLoad(async () => recordOf(await this.request()), {
    onFailure: () => this.notice.showError(),
  });

  readonly search = new PausedSearch();
  /**
   * Looks at the whole answer, so a search without matches does not make the list count as empty.
   */
  readonly hasRows = computed(() => Boolean(this.answer.value()?.length));
  readonly rows = computed(() => {
    const text = this.search.text().toLowerCase();
    return (this.answer.value() ?? []).filter(({ name }) => name.toLowerCase().includes(text));
  });

  constructor(
    readonly by: StoreGrouping,
    private readonly request: () => Promise<ApiResponse<readonly ManualProgressRow[]>>,
  ) {}

  /** A new answer is shown whole. */
  async reload(): Promise<void> {
    // After a failed load the search text stays as it was.
    if (await this.notice.whileLoading(() => this.answer.reload())) this.search.clear();
  }
}
