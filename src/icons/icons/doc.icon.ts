/*
 * Inlines icon-doc.svg from icon-files; DocxIcon has a drawing of its own.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-doc',
  templateUrl: '../../../public/assets/svg/icon-files/icon-doc.svg',
})
export class DocIcon {}
