import type { EvolutionFilterSelection, EvolutionGrouping } from '@/interfaces/dashboard/evolution-report';

/** Where the names of the chosen items stand in the dialog's result. */
export const SELECTED_TEXTS = {
  store: 'storesSelected',
  group: 'groupsSelected',
  supervisor: 'responsiblesSelected',
  commercial: 'comercialsSelected',
  viewer: 'viewersSelected',
  category: 'categoriesSelected',
} as const satisfies Readonly<Record<EvolutionGrouping, keyof EvolutionFilterSelection>>;

/** The keys of what the row of each list says, and of the warning that there is nothing to choose from. */
export const ITEM_TEXTS = {
  store: {
    load: 'common.click_load_stores',
    loading: 'common.loading_stores',
    loaded: 'common.select_stores_evolution',
    none: 'common.no_stores',
  },
  group: {
    load: 'common.click_load_groups',
    loading: 'common.loading_groups',
    loaded: 'common.select_groups_evolution',
    none: 'common.no_groups',
  },
  supervisor: {
    load: 'common.click_load_reviewers',
    loading: 'common.loading_reviewers',
    loaded: 'common.select_reviewers_evolution',
    none: 'common.no_reviewers',
  },
  commercial: {
    load: 'common.click_load_commercials',
    loading: 'common.loading_commercial',
    loaded: 'common.select_commercials_evolution',
    none: 'common.no_commercial',
  },
  viewer: {
    load: 'common.click_load_viewers',
    loading: 'common.loading_viewers',
    loaded: 'common.select_viewers_evolution',
    none: 'common.no_viewers',
  },
  category: {
    load: 'common.click_load_categories',
    loading: 'common.loading_categories',
    loaded: 'common.select_categories_evolution',
    none: 'common.no_categories',
  },
} as const;
