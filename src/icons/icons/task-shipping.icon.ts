/*
 * Puts the markup of icon-task-shipping.svg inside the icon-task-shipping element.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-task-shipping',
  templateUrl: '../../../public/assets/svg/icon-task-shipping.svg',
})
export class TaskShippingIcon {}
