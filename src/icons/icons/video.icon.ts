/*
 * Wraps icon-video.svg in a component so that templates can place it.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-video',
  templateUrl: '../../../public/assets/svg/icon-video.svg',
})
export class VideoIcon {}
