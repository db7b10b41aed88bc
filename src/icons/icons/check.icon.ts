/*
 * Renders check-btn.svg; the drawing's name carries a suffix the tag lacks.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-check',
  templateUrl: '../../../public/assets/svg/check-btn.svg',
})
export class CheckIcon {}
