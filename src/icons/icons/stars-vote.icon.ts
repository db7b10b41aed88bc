/*
 * Shares stars.svg with StarsIcon, so editing that drawing changes both icons.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-stars-vote',
  templateUrl: '../../../public/assets/svg/stars.svg',
})
export class StarsVoteIcon {}
