/*
 * Renders icon-check-checkbox.svg inline; it holds no checked state of its own.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-check-checkbox',
  templateUrl: '../../../public/assets/svg/icon-check-checkbox.svg',
})
export class CheckCheckboxIcon {}
