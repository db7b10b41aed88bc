/*
 * Inlines add-photo.svg as a component template, with no inputs or state.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-add-photo',
  templateUrl: '../../../public/assets/svg/add-photo.svg',
})
export class AddPhotoIcon {}
