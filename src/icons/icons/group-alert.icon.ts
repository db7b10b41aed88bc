/*
 * Renders icon-group-alert.svg as its own drawing, not GroupIcon plus a badge.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-group-alert',
  templateUrl: '../../../public/assets/svg/icon-group-alert.svg',
})
export class GroupAlertIcon {}
