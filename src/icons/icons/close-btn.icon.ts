/*
 * Draws close-btn.svg inline; click handling has to come from the user.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-close-btn',
  templateUrl: '../../../public/assets/svg/close-btn.svg',
})
export class CloseBtnIcon {}
