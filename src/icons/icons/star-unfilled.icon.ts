/*
 * Renders icon-star-unfilled.svg as a separate component, not a mode of StarIcon.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-star-unfilled',
  templateUrl: '../../../public/assets/svg/icon-star-unfilled.svg',
})
export class StarUnfilledIcon {}
