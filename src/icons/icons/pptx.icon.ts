/*
 * Inlines icon-pptx.svg from icon-files, kept separate from PptIcon's drawing.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-pptx',
  templateUrl: '../../../public/assets/svg/icon-files/icon-pptx.svg',
})
export class PptxIcon {}
