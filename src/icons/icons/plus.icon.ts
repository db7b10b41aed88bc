/*
 * Renders plus-icon.svg, where "icon" follows the name instead of leading it.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-plus',
  templateUrl: '../../../public/assets/svg/plus-icon.svg',
})
export class PlusIcon {}
