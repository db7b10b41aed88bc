/*
 * Puts the markup of icon-btn-add.svg inline wherever icon-add-btn is used.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-add-btn',
  templateUrl: '../../../public/assets/svg/icon-btn-add.svg',
})
export class AddBtnIcon {}
