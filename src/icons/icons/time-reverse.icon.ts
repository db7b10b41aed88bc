/*
 * Draws icon-time-reverse.svg; the class name orders the words differently, IconReverseTimeIcon.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-time-reverse',
  templateUrl: '../../../public/assets/svg/icon-time-reverse.svg',
})
export class IconReverseTimeIcon {}
