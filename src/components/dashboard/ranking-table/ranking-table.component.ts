import { NgTemplateOutlet } from '@angular/common';
import {
  afterRenderEffect,
  booleanAttribute,
  Component,
  computed,
  ElementRef,
  inject,
  input,
  viewChild,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AvatarComponent } from '@/components/avatar/avatar.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { SortHeaderComponent } from '@/components/table/sort-header.component';
import { TableComponent } from '@/components/table/table.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import type { RankingAverages, RankingRow } from '@/interfaces/dashboard/ranking';
import { FigurePipe } from '@/pipes/figure.pipe';
import { PROFILE_NAMES } from '@/util/dashboard/profile-names';
import { PlatformService } from '@/util/platform/platform.service';
import type { RankingList } from './ranking-list';

interface Column {
  /** The field of a row, and the column's name in the sort. */
  readonly name: Exclude<keyof RankingRow, 'name' | 'user' | 'profile' | 'myStore' | 'onTime'>;
  readonly average: keyof RankingAverages;
  /** The key of its title. */
  readonly title: string;
}

/** The ranking as a table, whose figures scroll sideways beside the names. What is placed in it shows for no rows. */
@Component({
  selector: 'pm-ranking-table',
  imports: [
    AvatarComponent,
    FigurePipe,
    ListStateComponent,
    NgTemplateOutlet,
    PMIcon,
    SortHeaderComponent,
    TableComponent,
    TranslatePipe,
  ],
  templateUrl: './ranking-table.component.html',
  styleUrl: './ranking-table.component.scss',
})
export class RankingTableComponent {
  readonly ranking = input.required<RankingList>();
  /** The results of the manuals alone: in a box of its own, in one order, and without the count of manuals. */
  readonly ofResults = input(false, { transform: booleanAttribute });
  /** Head office is told who has done nothing. */
  readonly isAdm = input(false);

  private readonly box = viewChild.required<TableComponent, ElementRef<HTMLElement>>(TableComponent, {
    read: ElementRef,
  });
  protected readonly isWeb = inject(PlatformService).isWeb;

  protected readonly title = computed(() => PROFILE_NAMES[this.ranking().filters().filterType || 'store']);
  protected readonly columns = computed<readonly Column[]>(() => [
    ...(this.ofResults()
      ? []
      : [{ name: 'manuals', average: 'totalManuals', title: 'common.manual_done' } as const]),
    { name: 'done', average: 'doneAcc', title: this.doneTitle() },
    { name: 'notApply', average: 'notApplyAcc', title: 'common.not_applicable' },
    { name: 'quality', average: 'qualityAcc', title: 'common.quality' },
    { name: 'rework', average: 'reworkAcc', title: 'common.rework' },
    { name: 'pending', average: 'pendingAcc', title: 'common.pending_correction' },
    { name: 'ressalva', average: 'ressalvaAcc', title: 'common.reservation' },
    { name: 'onTimePercent', average: 'taskDoneOntimeAcc', title: 'common.on_time' },
    { name: 'runtime', average: 'timeExecutionAcc', title: 'common.runtime' },
  ]);

  /** It waits for the moment at which it may load. */
  protected readonly isUnasked = computed(() => {
    const { total, isLoading, hasFailed } = this.ranking().rows;
    return total() === undefined && !isLoading() && !hasFailed();
  });

  /** Stores are told by their tasks, everybody else by the stores in their care. */
  private readonly doneTitle = computed(() => {
    if (this.ranking().rows.rows()[0]?.profile !== 'store') return 'common.done_stores';
    return this.ofResults() ? 'common.done_part' : 'common.done_part_tasks';
  });

  constructor() {
    // Another page shows its first row, though the last one was read to its end.
    afterRenderEffect(() => {
      this.ranking().rows.from();
      this.box().nativeElement.scrollTop = 0;
    });
  }

  /** Nothing is done, and nothing was found not to apply. */
  protected isNotDone({ done, notApply }: RankingRow): boolean {
    return done.startsWith('0/') && notApply.startsWith('0/');
  }
}
