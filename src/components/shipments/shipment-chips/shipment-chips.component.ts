import { Component, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import type { Checklist } from '@/interfaces/shipments/checklist';
import { DateFormatPipe } from '@/pipes/date-format.pipe';

/** A shipment's last day and its size. What is placed in it stands between the two. */
@Component({
  selector: 'pm-shipment-chips',
  imports: [DateFormatPipe, IonIcon, TranslatePipe],
  template: `
    @let stores = checklist().totalStores;
    @let items = checklist().totalItems;
    <span class="pm-chip" data-tone="warning">
      <ion-icon name="time-outline" aria-hidden="true" />
      {{ until() }} {{ (checklist().endDate | dateFormat: 'DD/MM/YYYY') || '-' }}
    </span>
    <ng-content />
    <span class="pm-chip">
      {{ stores }} {{ (+stores === 1 ? 'common.store' : 'common.stores') | translate }} | {{ items }}
      {{ (+items === 1 ? 'common.item' : 'common.items') | translate }}
    </span>
  `,
  host: { class: 'pm-row wraps' },
})
export class ShipmentChipsComponent {
  readonly checklist = input.required<Checklist>();
  /** The word before the day. */
  readonly until = input('até');
}
