/*
 * Renders close-circle-filled.svg; the class is named CloseFilledIcon, without "Circle".
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-close-circle-filled',
  templateUrl: '../../../public/assets/svg/close-circle-filled.svg',
})
export class CloseFilledIcon {}
