/*
 * Draws options.svg inline; opening a menu is left to the user.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-options',
  templateUrl: '../../../public/assets/svg/options.svg',
})
export class OptionsIcon {}
