/*
 * Draws icon-search.svg inline and leaves any search behaviour to its user.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-search',
  templateUrl: '../../../public/assets/svg/icon-search.svg',
})
export class SearchIcon {}
