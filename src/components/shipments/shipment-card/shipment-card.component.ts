import { Component, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { CountComponent } from '@/components/count/count.component';

/** A shipment, or a store's part of one, in a list of cards. What is placed in it stands below the heading. */
@Component({
  selector: 'li[pm-shipment-card]',
  imports: [CountComponent, IonIcon, TranslatePipe],
  templateUrl: './shipment-card.component.html',
  styleUrl: './shipment-card.component.scss',
  host: { class: 'pm-card pm-stack' },
})
export class ShipmentCardComponent {
  readonly heading = input.required<string>();
  /** Comments that the user has not read. */
  readonly unread = input(0);
  /** The whole card can be pressed. */
  readonly opens = input(true);
  readonly hasArrow = input(false);
  readonly hasOptions = input(false);
  readonly onOpen = output();
  readonly onOptions = output();
}
