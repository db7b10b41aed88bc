/*
 * Renders export-shipping-icon.svg, the counterpart of the drawing behind ImportShippingIcon.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-export-shipping',
  templateUrl: '../../../public/assets/svg/export-shipping-icon.svg',
})
export class ExportShippingIcon {}
