import { inject } from '@angular/core';
import type { ApiResponse } from '@/http-service/http.service';
import type { FilterId } from '@/interfaces/filter-id';
import type { EvolutionGrouping } from '@/interfaces/dashboard/evolution-report';
import { IndicatorsStoresService } from '@/providers/dashboard/indicators-stores.service';
import { closeOnFailure } from '@/util/failure/close-on-failure';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { NavigationService } from '@/util/navigation/navigation.service';
import type { EvolutionPeriod } from './evolution-period';

export interface ChosenItems {
  readonly ids: readonly FilterId[];
  /** As one text. */
  readonly names: string;
}

/** The items of one grouping, which the user loads and then ticks up to three of. */
export interface ItemList {
  readonly items: LatestLoad<readonly unknown[]>;
  /** Nothing when the choice stays as it was. */
  choose(chosen: readonly FilterId[]): Promise<ChosenItems | undefined>;
}

/** A picker gives back the records that it was given, and knows less of them. */
interface Source<Item extends Picked, Picked> {
  readonly load: (start: string, end: string) => Promise<Partial<ApiResponse<readonly Item[]>>>;
  readonly pick: (question: {
    readonly items: readonly Item[];
    readonly filterItems: readonly FilterId[];
    readonly isEvolutionReport: true;
  }) => Promise<{ readonly items?: readonly Picked[] } | undefined>;
  readonly nameOf: (item: Picked) => string;
}

/** Created while the dialog is. */
export function itemLists(period: EvolutionPeriod): Readonly<Record<EvolutionGrouping, ItemList>> {
  const service = inject(IndicatorsStoresService);
  const navigation = inject(NavigationService);
  const onFailure = closeOnFailure();

  const listOf = <Item extends Picked, Picked extends { readonly id: FilterId }>({
    load,
    pick,
    nameOf,
  }: Source<Item, Picked>): ItemList => {
    const items = new LatestLoad(
      async () => (await load(period.start() ?? '', period.end() ?? '')).data ?? [],
      { onFailure },
    );
    return {
      items,
      async choose(chosen) {
        const answer = await pick({
          items: items.value() ?? [],
          filterItems: chosen,
          isEvolutionReport: true,
        });
        return (
          answer?.items && {
            ids: answer.items.map(({ id }) => id),
            names: answer.items.map(nameOf).join(', '),
          }
        );
      },
    };
  };

  const people = (
    grouping: 'supervisor' | 'commercial' | 'viewer',
    type: 'reviewers' | 'commercials' | 'viewers',
  ) =>
    listOf({
      load: (start, end) => service.getUserEvolutionFilter(start, end, grouping),
      pick: (question) => navigation.openDialog('UsersFilterModal', { ...question, type }),
      nameOf: (user) => user.full_name,
    });

  return {
    store: listOf({
      load: (start, end) => service.getStoreEvolutionFilter(start, end),
      pick: (question) => navigation.openDialog('StoresFilterModal', question),
      nameOf: (store) => store.nm_store,
    }),
    group: listOf({
      load: (start, end) => service.getGroupEvolutionFilter(start, end),
      pick: (question) => navigation.openDialog('GroupsFilterModal', question),
      nameOf: (group) => group.nm_group,
    }),
    supervisor: people('supervisor', 'reviewers'),
    commercial: people('commercial', 'commercials'),
    viewer: people('viewer', 'viewers'),
    category: listOf({
      load: (start, end) => service.getCategoryEvolutionFilter(start, end),
      pick: (question) => navigation.openDialog('CategoriesFilterModal', { ...question, type: 'filter' }),
      nameOf: (category) => category.categoryName,
    }),
  };
}
