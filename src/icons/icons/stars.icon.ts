/*
 * Renders stars.svg, which StarsVoteIcon also inlines under its own tag.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-stars',
  templateUrl: '../../../public/assets/svg/stars.svg',
})
export class StarsIcon {}
