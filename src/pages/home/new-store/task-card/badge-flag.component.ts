/*
 * Draws a small chip with a text and, if there is one, an icon before it. The colours come from a
 * class that the parent sets on the host element, not from an input.
 */
import { Component, input } from '@angular/core';
import { PMIcon } from '@/icons/pm-icon/pm-icon';

/** How a task stands. The classes "late-status" and "open-status" colour it. */
@Component({
  selector: 'pm-badge-flag',
  imports: [PMIcon],
  template: `
    @if (icon()) {
      <pm-icon [src]="icon()" />
    }
    {{ text() }}
  `,
  styles: `
    :host {
      --icon-width: 12px;
      --icon-height: 12px;

      padding-inline: var(--pm-space-2);
    }

    :host(.late-status) {
      background: var(--pm-warning);
      color: var(--pm-ink);
    }

    :host(.open-status) {
      background: var(--pm-success-soft);
      color: var(--pm-success-text);
    }
  `,
  host: { class: 'pm-chip' },
})
export class BadgeFlagComponent {
  /**
   * Optional: the template leaves the icon out when this is falsy.
   */
  readonly icon = input('');
  readonly text = input.required<string>();
}
