/*
 * Shows three figures from the totals that the server sends along with a page of manuals: active
 * manuals, participating stores and the share that is done. Nothing is counted from the rows
 * themselves. Before the answer has come, the two counts show a dash, whereas a real zero is shown
 * as 0.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FigureTileComponent } from '@/components/figure-tile/figure-tile.component';
import { ProgressBarComponent } from '@/components/progress-bar/progress-bar.component';
import type { ManualList } from '@/interfaces/manuals/manual';
import { wholePercent } from '@/util/numbers/whole-percent';

/** The figures over all active manuals, also those on pages that are not shown yet. */
@Component({
  selector: 'list-summary',
  imports: [FigureTileComponent, ProgressBarComponent, TranslatePipe],
  template: `
    @let completed = 'common.completed_stores' | translate;
    <pm-figure-tile [value]="list()?.meta?.total ?? '–'">{{
      'common.active_manuals' | translate
    }}</pm-figure-tile>
    <pm-figure-tile [value]="list()?.total?.totalActiveStores ?? '–'">
      {{ 'common.participating_stores' | translate }}
    </pm-figure-tile>
    <div class="pm-card">
      <pm-progress-bar tone="success" [value]="ratioDoneTotal()" [label]="completed">
        <b>{{ ratioDoneTotal() }}%</b>
      </pm-progress-bar>
      {{ completed }}
    </div>
  `,
  styleUrl: './list-summary.scss',
})
export class ListSummary {
  /** Missing while the first page is on its way. */
  readonly list = input<ManualList>();

  /**
   * Used for the bar and for the number beside it, so both show the same rounding. The value
   * passed on is undefined as long as the list or its totals are missing.
   */
  protected readonly ratioDoneTotal = computed(() => wholePercent(this.list()?.total?.ratioDoneTotal));
}
