/*
 * Inlines icon-ppt.svg from icon-files; PptxIcon has a drawing of its own.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-ppt',
  templateUrl: '../../../public/assets/svg/icon-files/icon-ppt.svg',
})
export class PptIcon {}
