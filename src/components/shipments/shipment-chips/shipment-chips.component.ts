import { Component, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import type { Checklist } from '@/interfaces/shipments/checklist';
import { CountedPipe } from '@/pipes/counted.pipe';
import { DateFormatPipe } from '@/pipes/date-format.pipe';

/** A shipment's last day and its size. What is placed in it stands between the two. */
@Component({
  selector: 'pm-shipment-chips',
  imports: [CountedPipe, DateFormatPipe, IonIcon],
  template: `
    <span class="pm-chip" data-tone="warning">
      <ion-icon name="time-outline" aria-hidden="true" />
      {{ until() }} {{ (checklist().endDate | dateFormat: 'DD/MM/YYYY') || '-' }}
    </span>
    <ng-content />
    <span class="pm-chip">
      {{ checklist().totalStores | counted: 'store' }} | {{ checklist().totalItems | counted: 'item' }}
    </span>
  `,
  host: { class: 'pm-row wraps' },
})
export class ShipmentChipsComponent {
  readonly checklist = input.required<Checklist>();
  /** The word before the day. */
  readonly until = input('até');
}
