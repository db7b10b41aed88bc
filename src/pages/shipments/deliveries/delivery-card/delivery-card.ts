import { Component, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { StatusChipComponent } from '@/components/status-chip/status-chip.component';
import type { ChecklistStore } from '@/interfaces/shipments/checklist-store';

/**
 * A store of a shipment, and how far its delivery is. What is placed in it stands below the counter, or is marked as
 * a `badge` or an `action`.
 */
@Component({
  selector: 'li[delivery-card]',
  imports: [IonIcon, StatusChipComponent, TranslatePipe],
  templateUrl: './delivery-card.html',
  styleUrl: './delivery-card.scss',
  host: { class: 'pm-card pm-stack tight' },
})
export class DeliveryCard {
  readonly store = input.required<ChecklistStore>();
  /** What the counter calls one item, and several. */
  readonly item = input('item');
  readonly items = input('itens');
  readonly onNext = output();
}
