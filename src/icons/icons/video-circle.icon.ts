/*
 * Turns icon-video-circle.svg into a component template, with nothing to configure.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-video-circle',
  templateUrl: '../../../public/assets/svg/icon-video-circle.svg',
})
export class VideoCircleIcon {}
