/*
 * Renders icon-forward-filled.svg as a separate component, not a mode of ForwardIcon.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-forward-filled',
  templateUrl: '../../../public/assets/svg/icon-forward-filled.svg',
})
export class ForwardFilledIcon {}
