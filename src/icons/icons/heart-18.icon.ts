/*
 * Renders icon-heart-18.svg; here the class puts its suffix after "Icon".
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-heart-18',
  templateUrl: '../../../public/assets/svg/icon-heart-18.svg',
})
export class HeartIcon18 {}
