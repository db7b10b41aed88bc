/*
 * Turns icon-approve.svg into an element that templates can place by tag.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-approve',
  templateUrl: '../../../public/assets/svg/icon-approve.svg',
})
export class ApproveIcon {}
