/*
 * Inlines icon-jpg.svg; the jpeg spelling has its own component and drawing.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-jpg',
  templateUrl: '../../../public/assets/svg/icon-files/icon-jpg.svg',
})
export class JpgIcon {}
