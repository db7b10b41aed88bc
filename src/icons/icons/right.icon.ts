/*
 * Renders icon-right.svg, a different drawing from the one behind BtnRightIcon.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-right',
  templateUrl: '../../../public/assets/svg/icon-right.svg',
})
export class RightIcon {}
