/*
 * Inlines ellipsis-btn.svg as plain markup, with no button behaviour built in.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-ellipsis-btn',
  templateUrl: '../../../public/assets/svg/ellipsis-btn.svg',
})
export class EllipsisBtnIcon {}
