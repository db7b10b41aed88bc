/*
 * Renders icon-pause-media.svg; the drawing's name has a suffix the tag lacks.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-pause',
  templateUrl: '../../../public/assets/svg/icon-pause-media.svg',
})
export class PauseIcon {}
