/*
 * Draws one coloured, translated label per entry of `QUALITY_OUTCOMES`, in that constant's order,
 * so a change to the shared list reaches the legend without an edit here.
 */
import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { QUALITY_OUTCOMES } from './quality-outcomes';

/** Names the colours of the quality bars. */
@Component({
  selector: 'quality-legend',
  imports: [TranslatePipe],
  template: `
    @for (outcome of outcomes; track outcome.of) {
      <span class="pm-legend" [attr.data-tone]="outcome.tone">{{ outcome.name | translate }}</span>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: var(--pm-space-1) var(--pm-space-4);
    }
  `,
})
export class QualityLegendComponent {
  protected readonly outcomes = QUALITY_OUTCOMES;
}
