/*
 * Renders Edit.svg; the capital E matters on case-sensitive file systems.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-edit',
  templateUrl: '../../../public/assets/svg/Edit.svg',
})
export class EditIcon {}
