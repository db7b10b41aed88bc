/*
 * Draws the shares of the outcomes as pieces of one bar and repeats them as a legend in a tooltip.
 * One list of outcomes drives both, which keeps their order and tones alike. The bar is hidden
 * from screen readers, so the figures in words come from the tooltip.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FigurePipe } from '@/pipes/figure.pipe';
import type { QualityBars } from '@/util/dashboard/quality-rows';
import { TooltipHorizontalBarComponent } from '../tooltip-horizontal-bar/tooltip-horizontal-bar.component';
import { QUALITY_OUTCOMES } from './quality-outcomes';

/** Shorter pieces have no room for their figure. */
const ROOM_FOR_FIGURE = 8;

/** What has become of the tasks, stacked. What does not apply leaves the bar open. */
@Component({
  selector: 'pm-progress-bar-quality',
  imports: [FigurePipe, TooltipHorizontalBarComponent, TranslatePipe],
  template: `
    <div class="bar" aria-hidden="true">
      @for (outcome of outcomes; track outcome.of) {
        @let share = data()[outcome.of];
        @if (share > 0) {
          <span class="piece" [attr.data-tone]="outcome.tone" [style.width.%]="share">
            {{ share > roomForFigure ? share.toFixed() + '%' : '' }}
          </span>
        }
      }
    </div>
    <pm-tooltip-horizontal-bar>
      @for (outcome of outcomes; track outcome.of) {
        <div class="pm-legend" [attr.data-tone]="outcome.tone">
          {{ outcome.name | translate }}: {{ data()[outcome.of] | figure: '%' }}
        </div>
      }
    </pm-tooltip-horizontal-bar>
  `,
  styleUrl: './progress-bar-quality.component.scss',
})
export class ProgressBarQualityComponent {
  /**
   * Each share is used directly as a width in percent. An outcome at 0 gets no piece but is still
   * named in the tooltip.
   */
  readonly data = input.required<QualityBars>();

  protected readonly outcomes = QUALITY_OUTCOMES;
  /**
   * The limit itself is still too short: a share of 8 stays blank, while 12.6 is written as "13%".
   */
  protected readonly roomForFigure = ROOM_FOR_FIGURE;
}
