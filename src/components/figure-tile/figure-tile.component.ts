import { booleanAttribute, Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { Tone } from '@/theme/tone';

/**
 * One figure, above the name of what it counts. `<button pm-figure-tile>` is one that is pressed, and with `aria-pressed` one of a
 * filter. What is marked `aside` (an icon, a badge) stands beside the figure. The class `compact` makes it smaller.
 */
@Component({
  selector: 'pm-figure-tile, button[pm-figure-tile]',
  imports: [TranslatePipe],
  template: `
    <span class="figure">
      <b>{{ value() }}</b>
      @if (total() !== undefined) {
        &ngsp;{{ asFraction() ? '/' : ('common.of' | translate) }} {{ total() }}
      }
    </span>
    <span class="aside"><ng-content select="[aside]" /></span>&ngsp;
    <span class="label"><ng-content /></span>
  `,
  styleUrl: './figure-tile.component.scss',
  host: { '[attr.data-tone]': 'tone()' },
})
export class FigureTileComponent {
  readonly value = input.required<number | string>();
  readonly total = input<number>();
  /** A slash stands before the total, in place of a word. */
  readonly asFraction = input(false, { transform: booleanAttribute });
  readonly tone = input<Tone>();
}
