/*
 * Renders icon-repeat-media.svg; the drawing's name has a suffix the tag lacks.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-repeat',
  templateUrl: '../../../public/assets/svg/icon-repeat-media.svg',
})
export class RepeatIcon {}
