/*
 * Static component that places the icon-truck.svg drawing in the page.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-truck',
  templateUrl: '../../../public/assets/svg/icon-truck.svg',
})
export class TruckIcon {}
