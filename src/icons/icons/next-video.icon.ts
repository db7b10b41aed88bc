/*
 * Inlines icon-next-video.svg from the icons-video folder, without playback logic.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-next-video',
  templateUrl: '../../../public/assets/svg/icons-video/icon-next-video.svg',
})
export class NextVideoIcon {}
