import { Component, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';

/** The name of a block, behind an arrow that tells whether the block is open. Its `click` is the owner's. */
@Component({
  selector: 'button[pm-fold-button]',
  imports: [IonIcon],
  template: `
    <ion-icon [name]="isOpen() ? 'chevron-down' : 'chevron-forward'" aria-hidden="true" />
    <ng-content />
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: var(--pm-space-2);
      min-height: 44px;
      padding: var(--pm-space-2) 0;
      overflow-wrap: anywhere;
      text-align: start;
    }

    ion-icon {
      flex: none;
      color: var(--pm-text-muted);
    }
  `,
  host: { type: 'button', '[attr.aria-expanded]': 'isOpen()' },
})
export class FoldButtonComponent {
  readonly isOpen = input.required<boolean>();
}
