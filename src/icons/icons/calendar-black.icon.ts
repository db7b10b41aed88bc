/*
 * Inlines icon-calendar-black.svg, kept apart from the drawing that CalendarIcon renders.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-calendar-black',
  templateUrl: '../../../public/assets/svg/icon-calendar-black.svg',
})
export class CalendarBlackIcon {}
