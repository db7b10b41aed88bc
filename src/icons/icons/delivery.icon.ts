/*
 * Makes icon-delivery.svg a reusable tag with the SVG as its template.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-delivery',
  templateUrl: '../../../public/assets/svg/icon-delivery.svg',
})
export class DeliveryIcon {}
