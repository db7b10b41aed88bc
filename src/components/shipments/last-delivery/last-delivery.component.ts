import { booleanAttribute, Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { LastDelivery } from '@/interfaces/shipments/checklist-store';
import { DateFormatPipe } from '@/pipes/date-format.pipe';

/** The invoice, the time and the receiver of the last delivery to a store, with dashes until there is one. */
@Component({
  selector: 'pm-last-delivery',
  imports: [DateFormatPipe, TranslatePipe],
  template: `
    @let last = delivery();
    @if (!brief()) {
      <div>
        NF: <b>{{ last?.nfeNumber || '-' }}</b>
      </div>
    }
    <div>
      {{ 'common.delivery_date' | translate }}:
      <b>
        @if (last) {
          {{ last.deliveryDate | dateFormat: 'DD/MM/YYYY' }} {{ 'store.at' | translate }}
          {{ last.deliveryDate | dateFormat: 'HH:mm' }}
        } @else {
          -
        }
      </b>
    </div>
    <div [style.order]="brief() ? -1 : null">
      {{ 'common.delivery_received_by' | translate }}: <b>{{ last?.receiverName || '-' }}</b>
    </div>
  `,
  styles: `
    :host {
      display: grid;
      gap: 2px;
      color: var(--pm-text-muted);
      font-size: var(--pm-text-sm);
      overflow-wrap: anywhere;
    }

    b {
      color: var(--pm-ink);
      font-weight: 600;
    }
  `,
})
export class LastDeliveryComponent {
  readonly delivery = input.required<LastDelivery | null | undefined>();
  /** Without the invoice, and with the receiver first. */
  readonly brief = input(false, { transform: booleanAttribute });
}
