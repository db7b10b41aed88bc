/*
 * Gathers the place, groups and search text by which the opener is to narrow a shipment's stores,
 * and returns them when the dialog closes. States are loaded on opening, and the cities of a state
 * once it is chosen, both through `StorePlaces`. The group marks live in a signal of the
 * shipment's row and not in this dialog, while the other choices are signals of its own. Applying
 * reads all of them together into one result.
 */
import { TitleCasePipe } from '@angular/common';
import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { TranslatePipe } from '@ngx-translate/core';
import { SearchBoxComponent } from '@/components/search-box/search-box.component';
import { GroupBadgeComponent } from '@/components/stores/group-badge/group-badge.component';
import { SelectBoxDirective } from '@/directives/select-box.directive';
import type { StoresFilterResult } from '@/interfaces/shipments/dialog-results';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { toggled } from '@/util/filters/toggled';
import { DialogRef } from '@/util/navigation/dialog-ref';
import type { ChecklistRow } from '@/util/shipments/checklist-row';
import { StorePlaces } from '@/util/shipments/store-places';

/** Asks for a state, a city, groups and a text by which to narrow a shipment's stores. Only the groups are remembered. */
@Component({
  selector: 'modal-checklists-supplier-stores-filters',
  imports: [
    DialogFrame,
    GroupBadgeComponent,
    IonSelect,
    IonSelectOption,
    SearchBoxComponent,
    SelectBoxDirective,
    TitleCasePipe,
    TranslatePipe,
  ],
  templateUrl: './checklist-supplier-stores-filters.modal.html',
})
export class ChecklistSupplierStoresFiltersModal implements OnInit {
  readonly checklist = input.required<ChecklistRow>();
  readonly dialog = inject<DialogRef<StoresFilterResult>>(DialogRef);

  /**
   * Takes the id through a function, because a required input cannot be read yet while the fields
   * are being set up.
   */
  private readonly places = new StorePlaces(() => this.checklist().id);

  protected readonly statesList = this.places.states.value;
  protected readonly citiesList = this.places.cities.value;
  /**
   * Copies each group with its mark, and is worked out again when `markedGroups` changes. With
   * groups 3, 5 and 8 and the marks [5], group 5 alone is checked.
   */
  protected readonly groupsList = computed(() => {
    const { groups, markedGroups } = this.checklist();
    return groups.map((group) => ({ ...group, checked: markedGroups().includes(group.id) }));
  });

  protected readonly ufSelected = signal<string | undefined>(undefined);
  protected readonly citySelected = signal<string | undefined>(undefined);
  protected readonly storeSearchKey = signal<string | undefined>(undefined);

  /** No state is chosen before the cities of all states have come. */
  protected readonly loadUf = computed(() => !!this.statesList() && !this.citiesList());
  /**
   * True while the states are missing, and again when a chosen state's cities are loading or have
   * failed. With states present and none chosen it is false.
   */
  protected readonly loadCities = computed(() => {
    const { cities } = this.places;
    return !this.statesList() || (!!this.ufSelected() && (cities.isLoading() || cities.hasFailed()));
  });

  ngOnInit(): void {
    this.places.load();
  }

  protected changeState(uf: string): void {
    // The state is set first, so that `loadCities` already counts it while the request runs.
    this.ufSelected.set(uf);
    void this.places.loadCities(uf);
  }

  protected toogleStoresByGroup(groupId: number): void {
    // Writes straight into the row's signal, so a mark stays even when the dialog is closed
    // without applying.
    this.checklist().markedGroups.update((marked) => toggled(marked, groupId));
  }

  protected apply(): void {
    // Untouched fields go as undefined, but groups go as a list, empty when none is checked. A
    // marked id that is not among the row's groups is left out.
    void this.dialog.close({
      state: this.ufSelected(),
      city: this.citySelected(),
      groups: this.groupsList()
        .filter(({ checked }) => checked)
        .map(({ id }) => id),
      store: this.storeSearchKey(),
    });
  }

  /** Clears the opener's filters, which `closeModal` leaves as they are. */
  protected cancel(): void {
    void this.dialog.close({});
  }

  protected closeModal(): void {
    // The flag tells the opener to keep its filters, which an empty object would clear.
    void this.dialog.close({ close: true });
  }
}
