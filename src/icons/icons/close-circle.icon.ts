/*
 * Renders close-circle.svg, the counterpart of the drawing used by CloseFilledIcon.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-close-circle',
  templateUrl: '../../../public/assets/svg/close-circle.svg',
})
export class CloseCircleIcon {}
