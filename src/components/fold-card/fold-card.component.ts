/*
 * Renders a card whose heading button flips isOpen, with an up arrow while it is open and a down
 * arrow while it is closed. The state is a two-way model, so the owner learns of each press and
 * can change the state itself. The slot for the body stays in the template in both states.
 */
import { Component, model } from '@angular/core';
import { DownIcon } from '@/icons/icons/down.icon';
import { UpIcon } from '@/icons/icons/up.icon';

/** A card whose head, marked `heading`, folds it. Its owner places the table below only while it is open. */
@Component({
  selector: 'pm-fold-card',
  imports: [DownIcon, UpIcon],
  template: `
    <h2>
      <button
        type="button"
        class="pm-setting"
        [attr.aria-expanded]="isOpen()"
        (click)="isOpen.set(!isOpen())"
      >
        <ng-content select="[heading]" />
        @if (isOpen()) {
          <icon-up aria-hidden="true" />
        } @else {
          <icon-down aria-hidden="true" />
        }
      </button>
    </h2>
    <div><ng-content /></div>
  `,
  styles: `
    :host {
      display: block;
    }

    h2 {
      --pm-row-inset: var(--pm-space-4);
      --pm-focus-offset: -2px;

      margin: 0;
      font: var(--pm-text-sm) var(--pm-font);
    }

    div {
      --pm-radius: 0;
    }
  `,
  host: { class: 'pm-card flush' },
})
export class FoldCardComponent {
  /**
   * Required, so the owner decides how the card starts. Setting it in the template also emits the
   * new value to the owner.
   */
  readonly isOpen = model.required<boolean>();
}
