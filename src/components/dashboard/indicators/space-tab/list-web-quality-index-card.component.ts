/*
 * Gives the desktop template its heading, the word for its rows and the load they come from. The
 * component keeps no state and starts no request; whoever owns the load decides when it runs, and
 * the view follows its signals.
 */
import { Component, input } from '@angular/core';
import { LowerCasePipe } from '@angular/common';
import { TranslatePipe } from '@ngx-translate/core';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { TableComponent } from '@/components/table/table.component';
import type { QualityIndexRow } from '@/util/dashboard/quality-rows';
import type { LatestLoad } from '@/util/latest-load/latest-load';
import { PercentScaleComponent } from '../percent-scale/percent-scale.component';
import { QualityLegendComponent } from './quality-legend.component';
import { QualityWebIndexComponent } from './quality-web-index.component';

/** The spaces or the categories with their quality, on the desktop. A dynamic space has its executions below it. */
@Component({
  selector: 'pm-list-web-quality-index-card',
  imports: [
    ListStateComponent,
    LowerCasePipe,
    PercentScaleComponent,
    QualityLegendComponent,
    QualityWebIndexComponent,
    TableComponent,
    TranslatePipe,
  ],
  templateUrl: './list-web-quality-index-card.component.html',
  styleUrl: './list-web-quality-index-card.component.scss',
  host: { class: 'pm-card pm-stack' },
})
export class ListWebQualityIndexCardComponent {
  /** Markup. */
  readonly heading = input.required<string>();
  /** What the rows are. */
  readonly type = input.required<string>();
  /**
   * The same type as in the phone's list, so one load can feed either view. The whole load is
   * passed, not just its rows, because the list state needs it too.
   */
  readonly data = input.required<LatestLoad<readonly QualityIndexRow[]>>();
}
