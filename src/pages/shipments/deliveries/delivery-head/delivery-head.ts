import { Component, input } from '@angular/core';
import { ShipmentChipsComponent } from '@/components/shipments/shipment-chips/shipment-chips.component';
import type { Checklist } from '@/interfaces/shipments/checklist';

/** Which shipment a carrier's delivery page is about. */
@Component({
  selector: 'delivery-head',
  imports: [ShipmentChipsComponent],
  template: `
    <h2>{{ checklist().name }}</h2>
    <p class="pm-muted">{{ from() }}: {{ checklist().supplier?.name }}</p>
    <pm-shipment-chips [checklist]="checklist()" [until]="until()" />
  `,
  styles: 'h2 { font-size: var(--pm-text-lg); overflow-wrap: anywhere }',
  host: { class: 'pm-stack tight' },
})
export class DeliveryHead {
  readonly checklist = input.required<Checklist>();
  /** The words before the carrier and before the last day. */
  readonly from = input('De');
  readonly until = input('até');
}
