/*
 * Renders icon-btn-folder.svg; tag and drawing order the same words differently.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-folder-btn',
  templateUrl: '../../../public/assets/svg/icon-btn-folder.svg',
})
export class FolderBtnIcon {}
