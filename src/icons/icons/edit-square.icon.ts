/*
 * Renders edit-square.svg inline, a separate drawing from EditIcon's Edit.svg.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-edit-square',
  templateUrl: '../../../public/assets/svg/edit-square.svg',
})
export class EditSquareIcon {}
