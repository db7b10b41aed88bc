/*
 * Inlines icon-pause-video.svg from icons-video, separate from PauseIcon's media drawing.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-pause-video',
  templateUrl: '../../../public/assets/svg/icons-video/icon-pause-video.svg',
})
export class PauseVideoIcon {}
