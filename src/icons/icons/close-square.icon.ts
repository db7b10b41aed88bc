/*
 * Inlines close-square.svg, which can change without touching the other close icons.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-close-square',
  templateUrl: '../../../public/assets/svg/close-square.svg',
})
export class CloseSquareIcon {}
