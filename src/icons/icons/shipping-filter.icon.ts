/*
 * Inlines icon-shipping-filter.svg as static markup, with no filter logic attached.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-shipping-filter',
  templateUrl: '../../../public/assets/svg/icon-shipping-filter.svg',
})
export class ShippingFilterIcon {}
