/*
 * Makes icon-more-circle.svg a tag whose content is the inlined drawing.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-more-circle',
  templateUrl: '../../../public/assets/svg/icon-more-circle.svg',
})
export class MoreCircleIcon {}
