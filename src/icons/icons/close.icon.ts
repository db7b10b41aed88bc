/*
 * Inlines close.svg, separate from the button, circle, square and modal drawings.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-close',
  templateUrl: '../../../public/assets/svg/close.svg',
})
export class CloseIcon {}
