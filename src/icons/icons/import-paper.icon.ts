/*
 * Inlines icon-import-paper.svg as static markup, with no import logic attached.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-import-paper',
  templateUrl: '../../../public/assets/svg/icon-import-paper.svg',
})
export class ImportPaperIcon {}
