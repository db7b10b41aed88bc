import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { Numeric } from '@/interfaces/shipments/numeric';
import type { Counted } from '../status-views';

/** A bar whose pieces bear their numbers. The narrowest piece still has room for its own. */
@Component({
  selector: 'counted-bar',
  imports: [TranslatePipe],
  template: `
    @for (piece of pieces(); track piece.of) {
      <span
        role="img"
        [attr.aria-label]="(piece.label | translate) + ': ' + piece.value"
        [attr.data-tone]="piece.tone"
        [style.width.%]="+whole() ? (100 * piece.value) / +whole() : 0"
      >
        {{ piece.value }}
      </span>
    }
  `,
  styleUrl: './counted-bar.scss',
})
export class CountedBar {
  readonly pieces = input.required<readonly Counted[]>();
  readonly whole = input.required<Numeric>();
}
