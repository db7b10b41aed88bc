import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FigurePipe } from '@/pipes/figure.pipe';
import type { Tone } from '@/theme/tone';
import { TooltipHorizontalBarComponent } from '../tooltip-horizontal-bar/tooltip-horizontal-bar.component';
import { PercentScaleComponent } from '../percent-scale/percent-scale.component';

export interface BarChartEntry {
  readonly label: string;
  /** The length of the bar, from 0 to 100. */
  readonly data: number;
  readonly background?: Tone;
  /** Written on the bar in place of its length. */
  readonly dataLabel?: string;
  /** The same for the tooltip. */
  readonly tooltipLabel?: string;
}

/** Shorter bars have their value behind them. */
const ROOM_FOR_VALUE = 15;

/** Named bars over a scale from 0 to 100. */
@Component({
  selector: 'pm-horizontal-bar-chart',
  imports: [FigurePipe, PercentScaleComponent, TooltipHorizontalBarComponent, TranslatePipe],
  templateUrl: './horizontal-bar-chart.component.html',
  styleUrl: './horizontal-bar-chart.component.scss',
  host: { '[class.legend-inside]': 'legendInside()' },
})
export class HorizontalBarChartComponent {
  readonly data = input.required<readonly BarChartEntry[]>();
  /** Labels stand above their bars, not beside them. */
  readonly legendInside = input(false);
  /** The tooltip's values are percentages. */
  readonly percentLegend = input(true);

  protected readonly roomForValue = ROOM_FOR_VALUE;
}
