/*
 * Inlines icon-group-times.svg, one of several group variants with separate drawings.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-group-times',
  templateUrl: '../../../public/assets/svg/icon-group-times.svg',
})
export class GroupTimesIcon {}
