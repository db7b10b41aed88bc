/*
 * Makes icon-big-tooltip.svg usable as a tag, with the SVG inlined.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-big-tooltip',
  templateUrl: '../../../public/assets/svg/icon-big-tooltip.svg',
})
export class BigTooltipIcon {}
