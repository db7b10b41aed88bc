/*
 * Renders ok-circle-filled.svg; the class is named OkFilledIcon, without "Circle".
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-ok-circle-filled',
  templateUrl: '../../../public/assets/svg/ok-circle-filled.svg',
})
export class OkFilledIcon {}
