/*
 * Lays out one quality row in a stacked block: the title with optional stars, the quality
 * percentage, the rework figure, and a bar fed from the row's `dataBars`. The template reads
 * everything from the single row it is given and computes nothing new. An image is drawn for rows
 * of category 'space' alone, with a bundled picture when the row has none.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { StarsComponent } from '@/components/stars/stars.component';
import { FigurePipe } from '@/pipes/figure.pipe';
import type { QualityIndexRow } from '@/util/dashboard/quality-rows';
import { ProgressBarQualityComponent } from './progress-bar-quality.component';

/** The quality of one space or category, on a phone. */
@Component({
  selector: 'pm-quality-index',
  imports: [FigurePipe, ProgressBarQualityComponent, StarsComponent, TranslatePipe],
  template: `
    @let row = data();
    <div class="pm-row">
      @if (row.category === 'space') {
        <img [src]="row.image || 'assets/imgs/empty-image.svg'" alt="" loading="lazy" />
      }
      <div class="grows">
        <strong>{{ row.title }}</strong>
        @if (row.stars) {
          <pm-stars [value]="row.stars" />
        }
      </div>
      <dl>
        <dt>{{ 'common.quality' | translate }}</dt>
        <dd>{{ (row.quality | figure) || '-' }}%</dd>
      </dl>
      <dl>
        <dt>{{ 'common.rework_plural' | translate }}</dt>
        <dd>{{ row.rework | figure }}</dd>
      </dl>
    </div>
    <pm-progress-bar-quality [data]="row.dataBars" />
  `,
  styleUrl: './quality-index.component.scss',
})
export class QualityIndexComponent {
  /**
   * Required, so the template reads the row without a null check.
   */
  readonly data = input.required<QualityIndexRow>();
}
