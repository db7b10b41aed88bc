/*
 * Inlines Lock.svg from Iconly/Light/24, where capital letters matter on case-sensitive systems.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-lock',
  templateUrl: '../../../public/assets/svg/Iconly/Light/24/Lock.svg',
})
export class LockIcon {}
