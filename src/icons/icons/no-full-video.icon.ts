/*
 * Inlines icon-no-full-video.svg, kept beside FullscreenVideoIcon's drawing in icons-video.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-no-full-video',
  templateUrl: '../../../public/assets/svg/icons-video/icon-no-full-video.svg',
})
export class NoFullVideoIcon {}
