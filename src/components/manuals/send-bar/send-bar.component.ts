import { Component, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';

/** Below a page's content once all tasks are done: the button that sends the manual on. What it holds is its name. */
@Component({
  selector: 'footer[pm-send-bar]',
  imports: [IonIcon],
  template: `
    <button type="button" class="pm-button wide pm-heartbeat" data-tone="success" (click)="onSend.emit()">
      <ion-icon name="checkmark-done-outline" aria-hidden="true" />
      <ng-content />
    </button>
  `,
  host: { class: 'pm-bottom-bar' },
})
export class SendBarComponent {
  readonly onSend = output();
}
