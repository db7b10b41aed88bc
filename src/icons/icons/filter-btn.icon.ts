/*
 * Draws filter-btn.svg inline and leaves opening a filter to its user.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-filter-btn',
  templateUrl: '../../../public/assets/svg/filter-btn.svg',
})
export class FilterBtnIcon {}
