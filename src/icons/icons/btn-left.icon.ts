/*
 * Supplies an inline SVG through its template, with no logic of its own.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-btn-left',
  templateUrl: '../../../public/assets/svg/icon-btn-right.svg',
})
export class BtnLeftIcon {}
