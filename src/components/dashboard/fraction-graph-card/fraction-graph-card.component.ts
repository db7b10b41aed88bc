import { Component, computed, input, output } from '@angular/core';
import { ProgressBarComponent } from '@/components/progress-bar/progress-bar.component';
import { FigurePipe } from '@/pipes/figure.pipe';
import { GraphCardComponent } from '../graph-card/graph-card.component';
import { cardColor, type GraphColor, toneOf } from '../graph-card/graph-color';

export interface FractionGraphData {
  readonly title: string;
  readonly fraction: number | string;
  readonly total: number | string;
  readonly fractionTitle: string;
  readonly totalTitle: string;
  /** From 0 to 100, shown with its decimals. */
  readonly percentage: number;
  readonly color?: GraphColor | '';
  /** Without it there is only the empty track. */
  readonly activateAnimations: boolean;
}

/** A part of a total, in numbers and as a bar. What is marked `iconNext` follows the bar. */
@Component({
  selector: 'pm-fraction-graph-card',
  imports: [FigurePipe, GraphCardComponent, ProgressBarComponent],
  template: `
    @let shown = data();
    <pm-graph-card [heading]="shown.title" [showMore]="showMore()" (onOpen)="onClickGraph.emit()">
      <p>
        <span class="numbers"
          ><b>{{ shown.fraction }}</b
          >/{{ shown.total }}</span
        >
        <span class="pm-label">{{ shown.fractionTitle }} / {{ shown.totalTitle }}</span>
      </p>
      <pm-progress-bar
        [value]="shown.activateAnimations ? shown.percentage : 0"
        [tone]="tone()"
        [label]="shown.title"
        [enters]="true"
      >
        {{ shown.percentage | figure: '%' }}
      </pm-progress-bar>
      <ng-content select="[iconNext]" />
    </pm-graph-card>
  `,
  styleUrl: './fraction-graph-card.component.scss',
})
export class FractionGraphCardComponent {
  readonly data = input.required<FractionGraphData>();
  /** Only then can it be pressed. */
  readonly showMore = input(false);
  readonly onClickGraph = output();

  protected readonly tone = computed(() => toneOf(cardColor(this.data())));
}
