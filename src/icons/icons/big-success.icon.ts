/*
 * Renders icon-big-sucesso.svg; the drawing's file name differs from the tag's spelling.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-big-success',
  templateUrl: '../../../public/assets/svg/icon-big-sucesso.svg',
})
export class BigSuccessIcon {}
