/*
 * Renders icon-down.svg as static inline markup, without any toggle state.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-down',
  templateUrl: '../../../public/assets/svg/icon-down.svg',
})
export class DownIcon {}
