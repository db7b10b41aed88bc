import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { HeaderComponent } from '@/components/header/header.component';
import { DialogRef } from '@/util/navigation/dialog-ref';

/** A long formatted text to read. */
@Component({
  selector: 'observations-modal',
  imports: [HeaderComponent, IonContent, IonIcon, TranslatePipe],
  templateUrl: './observations.modal.html',
  styleUrl: './observations.modal.scss',
})
export class ObservationsModal {
  readonly title = input('Orientações');
  /** Markup. */
  readonly observation = input('');
  readonly dialog = inject<DialogRef>(DialogRef);
}
