/*
 * Renders check-square.svg inline, separate from the drawings of CheckIcon and CheckCheckboxIcon.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-check-square',
  templateUrl: '../../../public/assets/svg/check-square.svg',
})
export class CheckSquareIcon {}
