/*
 * Renders the content of icon-timer.svg wherever icon-timer is placed.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-timer',
  templateUrl: '../../../public/assets/svg/icon-timer.svg',
})
export class TimerIcon {}
