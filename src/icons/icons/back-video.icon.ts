/*
 * Inlines icon-back-video.svg from the icons-video folder as a stateless component.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-back-video',
  templateUrl: '../../../public/assets/svg/icons-video/icon-back-video.svg',
})
export class BackVideoIcon {}
