/*
 * Gives its template the state and the actions of the page around it, and keeps none of its own.
 * The page builds its StoresActions upon its ShipmentStores, so the two inputs have to be the pair
 * of one page: a mixed pair would show one shipment and act on another.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ChartIcon } from '@/icons/icons/chart.icon';
import { DownloadIcon } from '@/icons/icons/download.icon';
import { EditIcon } from '@/icons/icons/edit.icon';
import { ExportShippingIcon } from '@/icons/icons/export-shipping.icon';
import { ImportShippingIcon } from '@/icons/icons/import-shipping.icon';
import type { ShipmentStores } from '../shipment-stores';
import type { StoresActions } from '../stores-actions';

/** The desktop's options. It stays open after a choice, so it lies above the table and not over it. */
@Component({
  selector: 'options-box',
  imports: [ChartIcon, DownloadIcon, EditIcon, ExportShippingIcon, ImportShippingIcon, TranslatePipe],
  templateUrl: './options-box.html',
  styles: '.pm-choice { min-height: 0; font-size: var(--pm-text-sm) } h3 { margin: 0 }',
  host: { class: 'pm-card pm-stack tight' },
})
export class OptionsBox {
  readonly stores = input.required<ShipmentStores>();
  readonly actions = input.required<StoresActions>();
}
