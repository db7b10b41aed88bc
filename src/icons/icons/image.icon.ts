/*
 * Renders icon-image.svg, which can be edited without altering ImageBlueIcon.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-image',
  templateUrl: '../../../public/assets/svg/icon-image.svg',
})
export class ImageIcon {}
