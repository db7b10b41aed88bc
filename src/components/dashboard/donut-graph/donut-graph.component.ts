import { Component, computed, input } from '@angular/core';
import type { Tone } from '@/theme/tone';

export interface DonutGraphData {
  /** From 0 to 100. */
  readonly percentage: number;
  readonly color?: 'green' | 'yellow' | 'red' | '';
  /** Without it there is only the empty ring. */
  readonly activateAnimations: boolean;
}

const TONES = { green: 'success', yellow: 'warning', red: 'danger' } satisfies Record<string, Tone>;

/** A small ring that is filled to a percentage. */
@Component({
  selector: 'pm-donut-graph',
  template: `
    <svg viewBox="0 0 40 40" aria-hidden="true" [attr.width]="width()" [attr.height]="height()">
      <circle class="track" cx="20" cy="20" r="16" />
      @if (data().activateAnimations && data().percentage > 0) {
        <circle
          cx="20"
          cy="20"
          r="16"
          pathLength="100"
          [attr.stroke-dasharray]="data().percentage + ' 100'"
        />
      }
      @if (textInside()) {
        <text x="20" y="20">
          {{ rounded() }}
          <tspan>%</tspan>
        </text>
      }
    </svg>
  `,
  styleUrl: './donut-graph.component.scss',
  host: { role: 'img', '[attr.aria-label]': 'rounded() + "%"', '[attr.data-tone]': 'tone()' },
})
export class DonutGraphComponent {
  readonly data = input.required<DonutGraphData>();
  readonly height = input(34);
  readonly width = input(34);
  readonly textInside = input(false);

  protected readonly rounded = computed(() => Math.round(this.data().percentage));
  protected readonly tone = computed(() => {
    const { color } = this.data();
    return color ? TONES[color] : 'neutral';
  });
}
