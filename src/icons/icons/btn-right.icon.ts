/*
 * Renders icon-btn-right.svg inline, a different drawing from the one RightIcon uses.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-btn-right',
  templateUrl: '../../../public/assets/svg/icon-btn-right.svg',
})
export class BtnRightIcon {}
