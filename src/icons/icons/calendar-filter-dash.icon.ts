/*
 * Inlines icon-calendar-filter-dash.svg from the icon-filter-modal-dash folder, which
 * FileFilterDashIcon and FilterFilterDashIcon also use.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-calendar-filter-dash',
  templateUrl: '../../../public/assets/svg/icon-filter-modal-dash/icon-calendar-filter-dash.svg',
})
export class CalendarFilterDashIcon {}
