/*
 * Opens the filter dialogs with made-up records and shows two kinds of select beside them. The
 * records are built once for the module, and each dialog gets them with the ids to start from. The
 * two store buttons share a remembered choice; the other dialogs start from the same ids on each
 * opening. The enabled selects write what was picked into the returned signal.
 */
import { Component, inject, signal } from '@angular/core';
import { CustomSelectComponent } from '@/components/custom-select/custom-select.component';
import { CustomSelectFilterComponent } from '@/components/custom-select-filter/custom-select-filter.component';
import type { FilterId } from '@/interfaces/filter-id';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PlatformService } from '@/util/platform/platform.service';
import { Openers } from '../openers';

const CITIES = ['Curitiba', 'Recife', 'Manaus', 'Belém', 'Santos', 'Niterói', 'Olinda', 'Gramado'];
/**
 * Cities repeat every eight stores while the number runs on, so names stay distinct: index 0 gives
 * 'Loja Curitiba 1' and index 8 gives 'Loja Curitiba 9'.
 */
const STORES = Array.from({ length: 500 }, (_, index) => ({
  id: index + 1,
  nm_store: `Loja ${CITIES[index % CITIES.length]} ${index + 1}`,
}));
const GROUPS = CITIES.map((city, index) => ({ id: index + 1, nm_group: `Região ${city}` }));
/**
 * Ids start at 0 here, unlike those of stores and groups, so code that tests an id for truth would
 * miss the first user.
 */
const USERS = ['Ana Lima', 'Bruno Reis', 'Carla Dias', 'Diego Melo'].map((full_name, id) => ({
  id,
  full_name,
}));
/**
 * A space's id is ten times its category's index plus its own index: 0 and 1 for the first
 * category, 10, 11 and 12 for the second. This stays unique only up to ten spaces in a category.
 * Category ids are 0 and 1 as well, so an id means something only together with its kind.
 */
const SPACES = [
  { categoryName: 'Vitrine', spaces: ['Vitrine principal', 'Vitrine lateral'] },
  { categoryName: 'Caixa', spaces: ['Balcão', 'Ilha de impulso', 'Vitrine do caixa'] },
].map(({ categoryName, spaces }, category) => ({
  id: category,
  categoryName,
  spaces: spaces.map((spaceName, space) => ({ id: category * 10 + space, spaceName })),
}));
/**
 * Manual ids follow the same scheme: 0 to 2 for the first month and 10 to 12 for the second. The
 * number in the name is the month's position, so 'Inverno 2' has id 11.
 */
const MONTHS = ['2026-05-01', '2026-04-01'].map((month, index) => ({
  month,
  manuals: ['Dia das Mães', 'Inverno', 'Páscoa'].map((manualName, id) => ({
    id: index * 10 + id,
    manualName: `${manualName} ${index + 1}`,
  })),
}));
/**
 * The options carry idOption and name, and the template reads name from the selected one. The
 * third option is disabled while the select itself stays usable.
 */
const RECURRENCES = {
  label: 'Recorrência',
  placeholder: 'Escolha a recorrência',
  options: [
    { idOption: 1, name: 'Semanal', title: 'Semanal', description: 'Toda segunda-feira' },
    { idOption: 2, name: 'Mensal', title: 'Mensal', description: 'Do dia 3 ao dia 9 de cada mês' },
    { idOption: 3, name: 'Diária', title: 'Diária (indisponível)', disabled: true },
  ],
};
/**
 * Options of this select have an id and a title instead; its event is turned into text by
 * appending an empty string.
 */
const STATUSES = {
  placeholder: 'Status',
  options: [
    { id: 'NV', title: 'Não visualizado' },
    { id: 'LD', title: 'Lido por todos os funcionários da loja' },
  ],
};

/** The dialogs in which records are ticked that the opener has fetched, and what they return. */
@Component({
  selector: 'workbench-selections',
  imports: [CustomSelectComponent, CustomSelectFilterComponent, Openers],
  template: `
    <workbench-openers [dialogs]="dialogs" [(answer)]="returned" />
    <custom-select
      [data]="recurrences"
      [isWeb]="isWeb"
      [markPlaceholder]="true"
      (selectChange)="returned.set($event.name)"
    />
    <custom-select-filter [data]="statuses" [isWeb]="isWeb" (selectChange)="returned.set($event + '')" />
    <custom-select [data]="recurrences" [isWeb]="isWeb" [disabled]="true" />
  `,
  styles: 'custom-select, custom-select-filter { max-width: 320px; margin-top: var(--pm-space-4); }',
})
export class SelectionsSection {
  private readonly navigation = inject(NavigationService);

  /**
   * Starts with store 3, 'Loja Manaus 3'. Both store buttons read and write this signal, so a
   * choice made through one is the starting point of the other.
   */
  private readonly stores = signal<readonly FilterId[]>([3]);
  protected readonly dialogs = {
    Stores: () => this.chooseStores(false),
    'Stores to compare': () => this.chooseStores(true),
    Groups: () => this.navigation.openDialog('GroupsFilterModal', { items: GROUPS, filterItems: [] }),
    Users: () =>
      this.navigation.openDialog('UsersFilterModal', { items: USERS, filterItems: [0], type: 'viewers' }),
    'Spaces for a manual': () =>
      this.navigation.openDialog('SpacesFilterModal', { items: SPACES, filterItems: [0], type: 'manual' }),
    'Spaces for a report': () =>
      this.navigation.openDialog('SpacesFilterModal', { items: SPACES, filterItems: [0], type: 'filter' }),
    // The ids 0 and 10 are the first manual of each month, 'Dia das Mães 1' and 'Dia das Mães 2'.
    // The two dates, written day first, span both months.
    Manuals: () =>
      this.navigation.openDialog('ManualsFilterModal', {
        items: MONTHS,
        filterItems: [0, 10],
        startDate: '01/04/2026',
        endDate: '31/05/2026',
      }),
    'New execution': () => this.chooseDynamicSpaces(''),
    'Known execution': () => this.chooseDynamicSpaces('Entrada', [0, 1]),
    // Category and Categories pass the same records and no starting ids; only the type differs.
    Category: () =>
      this.navigation.openDialog('CategoriesFilterModal', { items: SPACES, filterItems: [], type: 'manual' }),
    Categories: () =>
      this.navigation.openDialog('CategoriesFilterModal', { items: SPACES, filterItems: [], type: 'filter' }),
  };
  protected readonly isWeb = inject(PlatformService).isWeb;
  protected readonly recurrences = RECURRENCES;
  protected readonly statuses = STATUSES;
  protected readonly returned = signal('');

  private async chooseStores(isEvolutionReport: boolean) {
    const answer = await this.navigation.openDialog('StoresFilterModal', {
      items: STORES,
      filterItems: this.stores(),
      isEvolutionReport,
    });
    // Only an answer replaces the remembered ids; a dialog closed without one leaves them as they
    // were. An answer with an empty list is still an answer and clears them.
    if (answer) this.stores.set(answer.items.map(({ id }) => id));
    // Handed back so that the opener can show it, besides being remembered here.
    return answer;
  }

  /**
   * Flattens the categories into one list of five spaces. Spaces 0 and 1 are passed as disabled in
   * both cases; 'Known execution' also passes them as its starting ids, while 'New execution'
   * relies on the empty default.
   */
  private chooseDynamicSpaces(dynamicSpaceName: string, filterItems: readonly FilterId[] = []) {
    return this.navigation.openDialog('DynamicSpacesFilterModal', {
      items: SPACES.flatMap(({ spaces }) => spaces),
      filterItems,
      disabledItems: [0, 1],
      dynamicSpaceName,
    });
  }
}
