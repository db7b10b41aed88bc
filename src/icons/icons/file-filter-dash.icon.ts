/*
 * Inlines icon-file-filter-dash.svg from icon-filter-modal-dash, separate from FileIcon's drawing.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-file-filter-dash',
  templateUrl: '../../../public/assets/svg/icon-filter-modal-dash/icon-file-filter-dash.svg',
})
export class FileFilterDashIcon {}
