/*
 * Draws clear-filter-icon.svg inline; clearing anything is left to the surrounding template.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-clear-filter',
  templateUrl: '../../../public/assets/svg/clear-filter-icon.svg',
})
export class ClearFilterIcon {}
