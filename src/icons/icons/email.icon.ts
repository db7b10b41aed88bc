/*
 * Exposes icon-email.svg as a tag that renders the drawing in place.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-email',
  templateUrl: '../../../public/assets/svg/icon-email.svg',
})
export class EmailIcon {}
