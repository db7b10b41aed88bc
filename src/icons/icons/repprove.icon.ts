/*
 * Renders icon-repprove.svg; tag, class and drawing share the double-p spelling.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-repprove',
  templateUrl: '../../../public/assets/svg/icon-repprove.svg',
})
export class RepproveIcon {}
