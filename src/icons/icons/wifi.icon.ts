/*
 * Renders icon-wifi.svg as inline SVG under the selector icon-wifi.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-wifi',
  templateUrl: '../../../public/assets/svg/icon-wifi.svg',
})
export class WifiIcon {}
