import { Component, computed, input } from '@angular/core';
import { ProgressBarComponent } from '@/components/progress-bar/progress-bar.component';
import { TriangleIcon } from '@/icons/icons/triangle.icon';
import type { Tone } from '@/theme/tone';

export interface BarGraphData {
  /** In bold. */
  readonly title?: string;
  /** Markup, as `barLabel` makes it. Where it has several pieces, only the first is cut. */
  readonly description?: string;
  /** From 0 to 100. */
  readonly percentage: number;
  /** The triangle points up, or else down. */
  readonly progress: boolean;
  /** A neutral colour in place of the one that the percentage earns. */
  readonly colorDefault?: boolean;
  /** Without it there is only the empty track. */
  readonly activateAnimations: boolean;
}

/** A percentage as a bar under its name. */
@Component({
  selector: 'pm-bar-graph',
  imports: [ProgressBarComponent, TriangleIcon],
  template: `
    @let shown = data();
    <div class="pm-row">
      <div class="grows pm-row">
        @if (shown.title) {
          <b class="pm-ellipsis">{{ shown.title }}</b>
        }
        @if (shown.description) {
          <span class="pm-markup pm-cut-first" [innerHTML]="shown.description"></span>
        }
      </div>
      <b class="figure">
        <icon-triangle aria-hidden="true" [class.up]="shown.progress" />
        {{ rounded() }}%
      </b>
    </div>
    <pm-progress-bar
      aria-hidden="true"
      label=""
      [value]="shown.activateAnimations ? shown.percentage : 0"
      [tone]="tone()"
      [enters]="true"
    />
  `,
  styleUrl: './bar-graph.component.scss',
})
export class BarGraphComponent {
  readonly data = input.required<BarGraphData>();

  protected readonly rounded = computed(() => Math.round(this.data().percentage));
  protected readonly tone = computed<Tone>(() => {
    const { colorDefault, percentage } = this.data();
    if (colorDefault) return 'info';
    if (percentage >= 76) return 'success';
    return percentage >= 50 ? 'warning' : 'danger';
  });
}
