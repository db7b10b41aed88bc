/*
 * Makes icon-received.svg a tag that shows the same drawing wherever placed.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-received',
  templateUrl: '../../../public/assets/svg/icon-received.svg',
})
export class ReceivedIcon {}
