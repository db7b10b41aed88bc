/*
 * Renders icon-heart-black.svg as a separate drawing, not a recoloured HeartIcon.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-heart-black',
  templateUrl: '../../../public/assets/svg/icon-heart-black.svg',
})
export class HeartIconBlack {}
