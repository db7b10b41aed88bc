/*
 * Inlines icon-checklist-filter.svg as static content, with no filter logic attached.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-checklist-filter',
  templateUrl: '../../../public/assets/svg/icon-checklist-filter.svg',
})
export class ChecklistFilterIcon {}
