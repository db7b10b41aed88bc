import { Component, input, model } from '@angular/core';
import {
  type ClueBoxColor,
  ClueBoxModalComponent,
} from '@/components/clue-box-modal/clue-box-modal.component';

/** A notice over the content until the user closes it; by default that of a message that was not sent. */
@Component({
  selector: 'pm-chat-alert',
  imports: [ClueBoxModalComponent],
  template: `
    @if (shown()) {
      <clue-box-modal
        role="alert"
        [title]="'ALERTA'"
        [text]="text()"
        [backgroundColor]="color()"
        (onClose)="shown.set(false)"
      />
    }
  `,
  styles: `
    :host {
      display: block;
    }

    clue-box-modal {
      margin: var(--pm-space-2) var(--pm-edge) 0;
      box-shadow: var(--pm-shadow-floating);
    }
  `,
})
export class ChatAlertComponent {
  readonly shown = model(false);
  readonly text = input('Tivemos uma instabilidade no sistema, tente novamente.');
  readonly color = input<ClueBoxColor>('red');
}
