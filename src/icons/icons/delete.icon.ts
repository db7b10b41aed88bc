/*
 * Draws delete.svg inline; the component carries no delete action.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-delete',
  templateUrl: '../../../public/assets/svg/delete.svg',
})
export class DeleteIcon {}
