/*
 * Renders icon-filter.svg, separate from the drawings of FilterBtnIcon and FilterFilterDashIcon.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-filter',
  templateUrl: '../../../public/assets/svg/icon-filter.svg',
})
export class FilterIcon {}
