/*
 * Inlines icon-jpeg.svg; the jpg spelling has its own component and drawing.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-jpeg',
  templateUrl: '../../../public/assets/svg/icon-files/icon-jpeg.svg',
})
export class JpegIcon {}
