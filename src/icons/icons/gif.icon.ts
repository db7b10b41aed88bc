/*
 * Inlines icon-gif.svg from the icon-files folder as static SVG content.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-gif',
  templateUrl: '../../../public/assets/svg/icon-files/icon-gif.svg',
})
export class GifIcon {}
