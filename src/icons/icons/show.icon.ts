/*
 * Renders icon-show.svg inline and holds no visibility state of its own.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-show',
  templateUrl: '../../../public/assets/svg/icon-show.svg',
})
export class ShowIcon {}
