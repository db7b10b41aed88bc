/*
 * Inlines icon-group-check.svg as a complete drawing, independent of CheckIcon.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-group-check',
  templateUrl: '../../../public/assets/svg/icon-group-check.svg',
})
export class GroupCheckIcon {}
