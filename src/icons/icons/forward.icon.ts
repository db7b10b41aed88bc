/*
 * Renders icon-forward.svg; the filled variant needs the ForwardFilledIcon component instead.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-forward',
  templateUrl: '../../../public/assets/svg/icon-forward.svg',
})
export class ForwardIcon {}
