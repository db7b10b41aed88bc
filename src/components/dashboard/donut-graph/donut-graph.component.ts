/*
 * Draws a percentage as an SVG arc over a full track. The drawing is hidden from screen readers,
 * which get the rounded figure from the host's label instead. `pathLength` sets the circle's
 * length to 100, so the percentage serves directly as the dash length: 25 gives "25 100", a
 * quarter of the ring, at either radius.
 */
import { Component, computed, input } from '@angular/core';
import { type GraphColor, toneOf } from '../graph-card/graph-color';

export interface DonutGraphData {
  /** From 0 to 100. */
  readonly percentage: number;
  readonly color?: GraphColor | '';
  /** Without it there is only the empty ring. */
  readonly activateAnimations: boolean;
}

/** A ring that is filled to a percentage. */
@Component({
  selector: 'pm-donut-graph',
  template: `
    <svg viewBox="0 0 40 40" aria-hidden="true" [attr.width]="width()" [attr.height]="height()">
      <circle class="track" cx="20" cy="20" [attr.r]="radius()" />
      @if (data().activateAnimations && data().percentage > 0) {
        <circle
          class="arc"
          cx="20"
          cy="20"
          [attr.r]="radius()"
          pathLength="100"
          [attr.stroke-dasharray]="data().percentage + ' 100'"
        />
      }
      @if (textInside()) {
        <!-- "dy" centres it: Safari draws text with "dominant-baseline: central" too high. -->
        <text x="20" y="20" dy="0.35em">
          <tspan>{{ rounded() }}</tspan>
          <tspan class="unit">%</tspan>
        </text>
      }
    </svg>
  `,
  styleUrl: './donut-graph.component.scss',
  host: {
    role: 'img',
    '[attr.aria-label]': 'rounded() + "%"',
    '[attr.data-tone]': 'tone()',
    '[class.thin]': 'thin()',
  },
})
export class DonutGraphComponent {
  readonly data = input.required<DonutGraphData>();
  /**
   * Height and width only scale the drawing; its inner measures stay those of the 40 by 40 view
   * box.
   */
  readonly height = input(34);
  readonly width = input(34);
  readonly textInside = input(false);
  /** For a large ring: a fine line that begins at its left. */
  readonly thin = input(false);

  /**
   * In view box units from the centre at 20. A radius of 18 leaves 2 units to the edge, so a
   * stroke wider than 4 would not fit; 16 leaves room for 8.
   */
  protected readonly radius = computed(() => (this.thin() ? 18 : 16));
  /**
   * For the text and the label only; the arc keeps the exact figure, so 99.6 reads 100% with a
   * small gap left.
   */
  protected readonly rounded = computed(() => Math.round(this.data().percentage));
  protected readonly tone = computed(() => toneOf(this.data().color));
}
