/*
 * Renders icon-star.svg; the unfilled variant needs the StarUnfilledIcon component instead.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-star',
  templateUrl: '../../../public/assets/svg/icon-star.svg',
})
export class StarIcon {}
