/*
 * Inlines watch.svg, whose file name lacks the selector's icon- prefix.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-watch',
  templateUrl: '../../../public/assets/svg/watch.svg',
})
export class WatchIcon {}
