/*
 * Inlines icon-user.svg; a moved or renamed drawing breaks the build.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-user',
  templateUrl: '../../../public/assets/svg/icon-user.svg',
})
export class UserIcon {}
