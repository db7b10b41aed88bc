/*
 * Renders info-circle.svg inline; InfoSquareIcon covers the square variant.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-info-circle',
  templateUrl: '../../../public/assets/svg/info-circle.svg',
})
export class InfoCircleIcon {}
