/*
 * Renders calendar.svg inline; the black and filter variants have separate drawings.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-calendar',
  templateUrl: '../../../public/assets/svg/calendar.svg',
})
export class CalendarIcon {}
