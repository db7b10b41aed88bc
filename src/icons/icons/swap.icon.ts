/*
 * Renders icon-swap.svg inline as the whole template of icon-swap.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-swap',
  templateUrl: '../../../public/assets/svg/icon-swap.svg',
})
export class SwapIcon {}
