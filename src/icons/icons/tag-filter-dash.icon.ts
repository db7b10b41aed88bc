/*
 * Inlines a drawing from the icon-filter-modal-dash subfolder as icon-tag-filter-dash.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-tag-filter-dash',
  templateUrl: '../../../public/assets/svg/icon-filter-modal-dash/icon-tag-filter-dash.svg',
})
export class TagFilterDashIcon {}
