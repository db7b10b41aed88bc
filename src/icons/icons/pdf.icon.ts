/*
 * Inlines icon-pdf.svg from the icon-files folder as a stateless component.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-pdf',
  templateUrl: '../../../public/assets/svg/icon-files/icon-pdf.svg',
})
export class PdfIcon {}
