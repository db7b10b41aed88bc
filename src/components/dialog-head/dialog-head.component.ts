import { Component, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { addIcons } from 'ionicons';
import { arrowBack } from 'ionicons/icons';

/** The head of a dialog that fills a phone's screen: the way back and the title. */
@Component({
  selector: 'pm-dialog-head',
  imports: [IonIcon, TranslatePipe],
  template: `
    <button
      type="button"
      class="pm-icon-button"
      [attr.aria-label]="'common.return' | translate"
      (click)="onBack.emit()"
    >
      <ion-icon name="arrow-back" aria-hidden="true" />
    </button>
    <h2>{{ title() }}</h2>
  `,
  styleUrl: './dialog-head.component.scss',
})
export class DialogHeadComponent {
  readonly title = input.required<string>();
  readonly onBack = output();

  constructor() {
    addIcons({ arrowBack });
  }
}
