/*
 * Renders icon-sort.svg as a fixed drawing that reflects no sort direction.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-sort',
  templateUrl: '../../../public/assets/svg/icon-sort.svg',
})
export class SortIcon {}
