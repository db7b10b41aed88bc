/*
 * Inlines icon-user-outline.svg as the content of the icon-user-outline element.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-user-outline',
  templateUrl: '../../../public/assets/svg/icon-user-outline.svg',
})
export class UserOutlineIcon {}
