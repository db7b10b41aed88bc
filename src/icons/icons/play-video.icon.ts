/*
 * Inlines icon-play-video.svg from icons-video, separate from the drawing of PlayIcon.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-play-video',
  templateUrl: '../../../public/assets/svg/icons-video/icon-play-video.svg',
})
export class PlayVideoIcon {}
