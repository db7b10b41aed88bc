/*
 * Makes icon-flag.svg available as a tag with its shapes inlined.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-flag',
  templateUrl: '../../../public/assets/svg/icon-flag.svg',
})
export class FlagIcon {}
