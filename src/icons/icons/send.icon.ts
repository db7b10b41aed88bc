/*
 * Draws icon-send.svg inline; submitting is left to the element around it.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-send',
  templateUrl: '../../../public/assets/svg/icon-send.svg',
})
export class SendIcon {}
