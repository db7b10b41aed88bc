/*
 * Lists quality rows one below the other, under a heading and a legend. Rows and list state are
 * both fed by the same load, so they cannot drift apart.
 */
import { Component, input } from '@angular/core';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import type { QualityIndexRow } from '@/util/dashboard/quality-rows';
import type { LatestLoad } from '@/util/latest-load/latest-load';
import { QualityIndexComponent } from './quality-index.component';
import { QualityLegendComponent } from './quality-legend.component';

/** The spaces or the categories with their quality, on a phone. */
@Component({
  selector: 'pm-list-quality-index-card',
  imports: [ListStateComponent, QualityIndexComponent, QualityLegendComponent],
  template: `
    <h3 class="pm-markup" [innerHTML]="heading()"></h3>
    <quality-legend />
    <ul class="pm-rows">
      @for (row of data().value(); track $index) {
        <li><pm-quality-index [data]="row" /></li>
      }
    </ul>
    <pm-list-state [list]="data()" />
  `,
  styles: 'li { padding-block: var(--pm-space-3) }',
  host: { class: 'pm-card pm-stack' },
})
export class ListQualityIndexCardComponent {
  /** Markup. */
  readonly heading = input.required<string>();
  /**
   * Before there is a value the loop simply draws no rows. Rows are tracked by position, so after
   * a new answer the existing row components stay and receive new data.
   */
  readonly data = input.required<LatestLoad<readonly QualityIndexRow[]>>();
}
