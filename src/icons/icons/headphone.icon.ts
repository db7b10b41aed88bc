/*
 * Exposes icon-headphone.svg as a tag, with the drawing inlined on render.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-headphone',
  templateUrl: '../../../public/assets/svg/icon-headphone.svg',
})
export class HeadphoneIcon {}
