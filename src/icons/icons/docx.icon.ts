/*
 * Inlines icon-docx.svg from icon-files, kept separate from DocIcon's drawing.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-docx',
  templateUrl: '../../../public/assets/svg/icon-files/icon-docx.svg',
})
export class DocxIcon {}
