import { Component, inject, signal } from '@angular/core';
import type { FilterId } from '@/components/filters/filter-item';
import { NavigationService } from '@/util/navigation/navigation.service';

const CITIES = ['Curitiba', 'Recife', 'Manaus', 'Belém', 'Santos', 'Niterói', 'Olinda', 'Gramado'];
const STORES = Array.from({ length: 500 }, (_, index) => ({
  id: index + 1,
  nm_store: `Loja ${CITIES[index % CITIES.length]} ${index + 1}`,
}));
const GROUPS = CITIES.map((city, index) => ({ id: index + 1, nm_group: `Região ${city}` }));
const USERS = ['Ana Lima', 'Bruno Reis', 'Carla Dias', 'Diego Melo'].map((full_name, id) => ({
  id,
  full_name,
}));
const FORM_CATEGORIES = ['Limpeza', 'Vitrine', 'Equipe'].map((name, id) => ({ id, name }));

/** The dialogs in which records are ticked that the opener has fetched, and what they return. */
@Component({
  selector: 'workbench-selections',
  template: `
    @for (name of names; track name) {
      <button type="button" class="pm-button quiet" (click)="open(name)">{{ name }}</button>
    }
    <output>{{ returned() }}</output>
  `,
})
export class SelectionsSection {
  private readonly navigation = inject(NavigationService);

  private readonly stores = signal<readonly FilterId[]>([3]);
  private readonly dialogs: Readonly<Record<string, () => Promise<unknown>>> = {
    Stores: () => this.chooseStores(false),
    'Stores to compare': () => this.chooseStores(true),
    Groups: () => this.navigation.openDialog('GroupsFilterModal', { items: GROUPS, filterItems: [] }),
    Users: () =>
      this.navigation.openDialog('UsersFilterModal', { items: USERS, filterItems: [0], type: 'viewers' }),
    'Form categories': () =>
      this.navigation.openDialog('FormCategoriesFilterModal', { items: FORM_CATEGORIES, filterItems: [1] }),
  };
  protected readonly names = Object.keys(this.dialogs);
  protected readonly returned = signal('');

  protected async open(name: string): Promise<void> {
    this.returned.set(JSON.stringify(await this.dialogs[name]()) ?? 'nothing');
  }

  private async chooseStores(isEvolutionReport: boolean) {
    const answer = await this.navigation.openDialog('StoresFilterModal', {
      items: STORES,
      filterItems: this.stores(),
      isEvolutionReport,
    });
    if (answer) this.stores.set(answer.items.map(({ id }) => id));
    return answer;
  }
}
