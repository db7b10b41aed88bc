/*
 * Shows icon-up.svg inline; the class itself holds no logic.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-up',
  templateUrl: '../../../public/assets/svg/icon-up.svg',
})
export class UpIcon {}
