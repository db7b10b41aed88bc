import { Component, input } from '@angular/core';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { TranslatePipe } from '@ngx-translate/core';
import { SelectBoxDirective } from '@/directives/select-box.directive';
import { CloseBtnIcon } from '@/icons/icons/close-btn.icon';
import { FilterBtnIcon } from '@/icons/icons/filter-btn.icon';
import type { StoresFilters } from '../stores-filters';

/** Narrows the table by a text, a status, a place and a group. What is placed in it stands at its end. */
@Component({
  selector: 'stores-filter-bar',
  imports: [CloseBtnIcon, FilterBtnIcon, IonSelect, IonSelectOption, SelectBoxDirective, TranslatePipe],
  templateUrl: './stores-filter-bar.html',
  styleUrl: './stores-filter-bar.scss',
  host: { role: 'search', class: 'pm-toolbar' },
})
export class StoresFilterBar {
  readonly filters = input.required<StoresFilters>();
}
