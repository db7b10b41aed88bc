/*
 * Renders import-shipping-icon.svg, the counterpart of the drawing behind ExportShippingIcon.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-import-shipping',
  templateUrl: '../../../public/assets/svg/import-shipping-icon.svg',
})
export class ImportShippingIcon {}
