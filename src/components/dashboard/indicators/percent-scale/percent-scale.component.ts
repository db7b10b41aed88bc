/*
 * Draws the numbers 0 to 100 in steps of ten, each centred on its own percentage of the width, and
 * hides them from screen readers.
 */
import { Component } from '@angular/core';

/** The numbers over bars that are drawn from 0 to 100. */
@Component({
  selector: 'percent-scale',
  template: `
    @for (step of steps; track step) {
      <span [style.left.%]="step">{{ step }}</span>
    }
  `,
  styles: `
    :host {
      position: relative;
      display: block;
      height: 16px;
      font-size: 0.625rem;
      font-weight: 400;
      color: var(--pm-text-muted);
    }

    span {
      position: absolute;
      translate: -50%;
    }
  `,
  host: { 'aria-hidden': 'true' },
})
export class PercentScaleComponent {
  /**
   * Eleven entries, not ten, as both ends count: index 0 gives 0 and index 10 gives 100.
   */
  protected readonly steps = Array.from({ length: 11 }, (_none, index) => index * 10);
}
