/*
 * Draws icon-time-circle.svg as inline SVG, without inputs or own state.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-time-circle',
  templateUrl: '../../../public/assets/svg/icon-time-circle.svg',
})
export class TimeCircleIcon {}
