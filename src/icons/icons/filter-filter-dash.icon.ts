/*
 * Inlines icon-filter-filter-dash.svg from the icon-filter-modal-dash folder as static markup.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-filter-filter-dash',
  templateUrl: '../../../public/assets/svg/icon-filter-modal-dash/icon-filter-filter-dash.svg',
})
export class FilterFilterDashIcon {}
