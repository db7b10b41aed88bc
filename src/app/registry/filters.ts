/*
 * Ties the shared filter dialogs to loaders that import them on demand, with no condition on any
 * entry: the page that opens one decides who sees it. `ManualFilterModal` and
 * `ManualFilterDesktopModal` load one and the same module, so an edit there reaches both.
 * `ManualsFilterModal` differs by a single letter but is another dialog with its own module.
 */
import type { Area } from '@/util/navigation/page-registry';

/** The selection lists and filters that several areas share. */
export const FILTERS = {
  CategoriesFilterModal: { load: () => import('@/modals/selects/categories-filter/categories-filter.modal') },
  DynamicSpacesFilterModal: {
    load: () => import('@/modals/selects/dynamic-spaces-filter/dynamic-spaces-filter.modal'),
  },
  FiltersPeriodModal: { load: () => import('@/modals/filters/period-filter/filters-period.modal') },
  FormCategoriesFilterModal: {
    load: () => import('@/modals/selects/form-categories-filter/form-categories-filter.modal'),
  },
  GroupsFilterModal: { load: () => import('@/modals/selects/groups-filter/groups-filter.modal') },
  ManualFilterDesktopModal: { load: () => import('@/modals/filters/manual-filter/manual-filter.modal') },
  ManualFilterModal: { load: () => import('@/modals/filters/manual-filter/manual-filter.modal') },
  ManualsFilterModal: { load: () => import('@/modals/selects/manuals-filter/manuals-filter.modal') },
  SpacesFilterModal: { load: () => import('@/modals/selects/spaces-filter/spaces-filter.modal') },
  StoresFilterModal: { load: () => import('@/modals/selects/stores-filter/stores-filter.modal') },
  UsersFilterModal: { load: () => import('@/modals/selects/users-filter/users-filter.modal') },
} satisfies Area;
