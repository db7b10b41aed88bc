/*
 * Wraps form-icon-arrow-combo.svg, so its shapes become part of the page DOM.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-arrow-combo',
  templateUrl: '../../../public/assets/svg/form-icon-arrow-combo.svg',
})
export class ArrowComboIcon {}
