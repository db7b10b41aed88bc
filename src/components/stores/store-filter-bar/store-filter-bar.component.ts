/*
 * Turns a list of stores and groups into the options of three selects, and writes what the user
 * picks straight into the filter it was given. It keeps no selection of its own, so whoever else
 * holds that filter object sees the change. The options are computed from the inputs and the
 * filter, which is how a chosen state narrows the cities without any event between the selects.
 */
import { Component, computed, input } from '@angular/core';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { TranslatePipe } from '@ngx-translate/core';
import { SearchBoxComponent } from '@/components/search-box/search-box.component';
import { SelectBoxDirective } from '@/directives/select-box.directive';
import type { StoreGroup } from '@/interfaces/stores/store-group';
import type { StoreFilter, StorePlace } from '@/util/stores/store-filter';

/** Sets a `StoreFilter`: a search box, and selects for state, city and group. */
@Component({
  selector: 'pm-store-filter-bar',
  imports: [IonSelect, IonSelectOption, SearchBoxComponent, SelectBoxDirective, TranslatePipe],
  templateUrl: './store-filter-bar.component.html',
  styleUrl: './store-filter-bar.component.scss',
  host: { class: 'pm-toolbar' },
})
export class StoreFilterBarComponent {
  readonly filter = input.required<StoreFilter>();
  /** Their states and cities are offered, in the order in which they first occur. */
  readonly stores = input.required<readonly StorePlace[]>();
  readonly groups = input.required<readonly StoreGroup[]>();
  /** A select that has a value offers to give it up; otherwise only the button clears. */
  readonly offersNone = input(true);

  private readonly states = computed(() => this.stores().map(({ state }) => state));
  /**
   * An empty state lets every store through. With stores in SP/Campinas and RJ/Niterói and RJ
   * chosen, only Niterói is left. A city still occurs once per store here; the repeats go in
   * `distinctOptions`.
   */
  private readonly cities = computed(() => {
    const chosen = this.filter().ufSelected();
    return this.stores()
      .filter(({ state }) => !chosen || state === chosen)
      .map(({ city }) => city);
  });

  protected readonly selects = computed(() => {
    const filter = this.filter();
    return [
      {
        placeholder: 'UF',
        name: 'Estado',
        prompt: 'Selecione um estado',
        none: 'common.no_state',
        options: distinctOptions(this.states()),
        value: filter.ufSelected(),
        choose: (state: string) => filter.chooseState(state),
      },
      {
        placeholder: 'Cidade',
        name: 'Cidade',
        prompt: 'Selecione uma cidade',
        none: 'common.no_city',
        options: distinctOptions(this.cities()),
        value: filter.citySelected(),
        choose: (city: string) => filter.citySelected.set(city),
      },
      {
        placeholder: 'Grupo',
        name: 'Grupo',
        prompt: 'Selecione um grupo',
        none: 'common.no_group',
        options: this.groups().map(({ id, groupName }) => ({ value: String(id), text: groupName })),
        value: String(filter.selectedGroup() ?? ''),
        // Options carry text, so group 7 is offered as "7" and stored as 7 again. The empty text
        // must become null first, as `Number('')` would give 0.
        choose: (id: string) => filter.selectedGroup.set(id ? Number(id) : null),
      },
    ];
  });
}

/**
 * A Set keeps the order of insertion, so SP, RJ, SP gives SP, RJ.
 */
function distinctOptions(texts: readonly string[]): { value: string; text: string }[] {
  return [...new Set(texts)].map((text) => ({ value: text, text }));
}
