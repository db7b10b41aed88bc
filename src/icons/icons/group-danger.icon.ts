/*
 * Inlines icon-group-danger.svg as a complete drawing, independent of DangerIcon.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-group-danger',
  templateUrl: '../../../public/assets/svg/icon-group-danger.svg',
})
export class GroupDangerIcon {}
