/*
 * Inlines icon-png.svg from icon-files, the folder holding the file type drawings.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-png',
  templateUrl: '../../../public/assets/svg/icon-files/icon-png.svg',
})
export class PngIcon {}
