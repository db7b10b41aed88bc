/*
 * Renders icon-image-blue.svg as a separate drawing, not a recoloured ImageIcon.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-image-blue',
  templateUrl: '../../../public/assets/svg/icon-image-blue.svg',
})
export class ImageBlueIcon {}
