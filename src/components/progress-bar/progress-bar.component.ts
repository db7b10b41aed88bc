import { Component, computed, input } from '@angular/core';
import type { Tone } from '@/theme/tone';

export interface ProgressPiece {
  readonly value: number;
  readonly tone: Tone;
}

/** How much of a whole is done, in one piece or in several. What it holds stands behind the bar: the figure. */
@Component({
  selector: 'pm-progress-bar',
  template: `
    <div
      class="track"
      role="progressbar"
      [attr.aria-label]="label()"
      [attr.aria-valuenow]="filled().toFixed()"
    >
      @for (piece of pieces(); track $index) {
        @if (piece.percent) {
          <span [attr.data-tone]="piece.tone" [style.width.%]="piece.percent"></span>
        }
      }
    </div>
    <span class="figure"><ng-content /></span>
  `,
  styleUrl: './progress-bar.component.scss',
  host: { '[class.enters]': 'enters()' },
})
export class ProgressBarComponent {
  readonly value = input.required<number | readonly ProgressPiece[]>();
  /** The whole; a whole of 0 leaves the bar empty. */
  readonly max = input(100);
  readonly tone = input<Tone>('primary');
  /** For screen readers: what is measured. */
  readonly label = input.required<string>();
  /** A fill grows to its width when it appears. */
  readonly enters = input(false);

  protected readonly pieces = computed(() => {
    const value = this.value();
    return (typeof value === 'number' ? [{ value, tone: this.tone() }] : value).map(({ value, tone }) => ({
      tone,
      percent: this.max() > 0 && value > 0 ? Math.min(100, (100 * value) / this.max()) : 0,
    }));
  });
  protected readonly filled = computed(() =>
    Math.min(
      100,
      this.pieces().reduce((sum, { percent }) => sum + percent, 0),
    ),
  );
}
