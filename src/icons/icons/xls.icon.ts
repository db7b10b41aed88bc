/*
 * Inlines icon-xls.svg, which lies in the icon-files subfolder of svg.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-xls',
  templateUrl: '../../../public/assets/svg/icon-files/icon-xls.svg',
})
export class XlsIcon {}
