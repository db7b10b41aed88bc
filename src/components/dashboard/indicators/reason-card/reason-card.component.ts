/*
 * Presents one kind of reason from inputs alone and loads nothing itself. The bars arrive ready
 * made, next to the load they came from, and a press is passed up for the parent to decide what it
 * opens.
 */
import { Component, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ChartCardComponent } from '@/components/chart-card/chart-card.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { FigurePipe } from '@/pipes/figure.pipe';
import type { LatestLoad } from '@/util/latest-load/latest-load';
import { PlatformService } from '@/util/platform/platform.service';
import {
  type BarChartEntry,
  HorizontalBarChartComponent,
} from '../horizontal-bar-chart/horizontal-bar-chart.component';

/** The most frequent reasons of one kind, and how many of the tasks have any. */
@Component({
  selector: 'pm-reason-card',
  imports: [ChartCardComponent, FigurePipe, HorizontalBarChartComponent, PMIcon, TranslatePipe],
  templateUrl: './reason-card.component.html',
  styleUrl: './reason-card.component.scss',
  host: { '[class.web]': 'isWeb' },
})
export class ReasonCardComponent {
  readonly heading = input.required<string>();
  /**
   * The type of the answer is left open, so the card depends on no particular answer; what it
   * needs from one comes through `data` and `percent`.
   */
  readonly load = input.required<LatestLoad<unknown>>();
  readonly data = input.required<readonly BarChartEntry[]>();
  /** Of all tasks: "12.50". */
  readonly percent = input<string>();
  /** Until they are all shown. */
  readonly offersAll = input(true);
  readonly actionClick = output();

  /**
   * Read once when the card is created; the host class `web` follows from it.
   */
  protected readonly isWeb = inject(PlatformService).isWeb;
}
