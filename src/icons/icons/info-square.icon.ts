/*
 * Renders info-square.svg inline; InfoCircleIcon covers the circle variant.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-info-square',
  templateUrl: '../../../public/assets/svg/info-square.svg',
})
export class InfoSquareIcon {}
