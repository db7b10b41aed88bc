/*
 * Inlines icon-fullscreen-video.svg from icons-video; it does not switch fullscreen itself.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-fullscreen-video',
  templateUrl: '../../../public/assets/svg/icons-video/icon-fullscreen-video.svg',
})
export class FullscreenVideoIcon {}
