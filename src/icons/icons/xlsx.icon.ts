/*
 * Inlines icon-xlsx.svg from the icon-files subfolder, separate from icon-xls.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-xlsx',
  templateUrl: '../../../public/assets/svg/icon-files/icon-xlsx.svg',
})
export class XlsxIcon {}
