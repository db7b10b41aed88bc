/*
 * Renders icon-heart.svg; the 18 and black variants are separate components.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-heart',
  templateUrl: '../../../public/assets/svg/icon-heart.svg',
})
export class HeartIcon {}
