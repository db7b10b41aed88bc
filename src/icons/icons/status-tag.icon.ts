/*
 * Compiles icon-status-tag.svg into the template of the icon-status-tag element.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-status-tag',
  templateUrl: '../../../public/assets/svg/icon-status-tag.svg',
})
export class StatusTagIcon {}
