/*
 * Shows the ranking list of a report with a fixed set of columns and fetches further rows on
 * request. The list lives in the report that is passed in, so this component holds no rows of its
 * own. The filter type of the report decides the title of the table and whether numbers of stores
 * are of interest.
 */
import { NgTemplateOutlet, TitleCasePipe } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AvatarComponent } from '@/components/avatar/avatar.component';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { SortHeaderComponent } from '@/components/table/sort-header.component';
import { TableComponent } from '@/components/table/table.component';
import type { RankingReportFigures } from '@/interfaces/dashboard/ranking-report';
import { CountedPipe } from '@/pipes/counted.pipe';
import { FigurePipe } from '@/pipes/figure.pipe';
import { PROFILE_NAMES } from '@/util/dashboard/profile-names';
import { NoticeService } from '@/util/notice/notice.service';
import type { RankingReport } from '../ranking-report';

/**
 * Tied to the keys of the figures, so that a column whose figure is renamed or removed no longer
 * compiles.
 */
type Column = keyof RankingReportFigures;

/** `title` is the key of a text that may be markup. */
const COLUMNS: readonly { readonly name: Column; readonly title: string; readonly unit: '' | '%' }[] = [
  { name: 'done', title: 'common.done_part', unit: '%' },
  { name: 'quality', title: 'common.quality', unit: '%' },
  { name: 'rework', title: 'common.redo_index', unit: '' },
  { name: 'onTime', title: 'common.on_time', unit: '%' },
  { name: 'storeExecutionTime', title: 'common.return_time', unit: '' },
  { name: 'notEvaluatedOnTime', title: 'common.non_assessed_before_deadline', unit: '' },
  { name: 'notEvaluatedOffTime', title: 'common.non_assessed_after_deadline', unit: '' },
];

/** Who leads, in whatever order the user wants. */
@Component({
  selector: 'report-ranking',
  imports: [
    AvatarComponent,
    CommonEmptyListingComponent,
    CountedPipe,
    FigurePipe,
    ListStateComponent,
    NgTemplateOutlet,
    SortHeaderComponent,
    TableComponent,
    TitleCasePipe,
    TranslatePipe,
  ],
  templateUrl: './report-ranking.html',
  styleUrl: './report-ranking.scss',
  host: { class: 'pm-stack' },
})
export class ReportRanking {
  readonly report = input.required<RankingReport>();

  private readonly notice = inject(NoticeService);

  protected readonly columns = COLUMNS;
  protected readonly ranking = computed(() => this.report().ranking);
  /**
   * A missing or empty filter type counts as 'store', so the title and countsStores agree on the
   * same fallback.
   */
  private readonly filterType = computed(() => this.report().filters().filterType || 'store');
  protected readonly tableTitle = computed(() => PROFILE_NAMES[this.filterType()]);
  /** A store counts only itself. */
  protected readonly countsStores = computed(() => this.filterType() !== 'store');

  /**
   * The list is taken once, before the wait, so that the checks afterwards concern the list that
   * was asked for more, even if the report input has changed meanwhile.
   */
  protected async getMoreRanking(): Promise<void> {
    const { list } = this.ranking();
    await this.notice.whileLoading(() => list.showMore());
    // The notice that everything is displayed needs both conditions: without the second, a failed
    // request that leaves nothing more to show would be announced as the end of the list.
    if (!list.showsMore() && !list.hasFailed())
      this.notice.feedbackByKey('common.warning', 'common.displaying_all');
  }
}
