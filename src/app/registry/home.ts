/*
 * Ties the home pages to their loaders and splits them by kind of user: one for head office, two
 * for stores under the same rule. The dialogs have no condition.
 */
import { type Area, ofHeadOffice, ofStores } from '@/util/navigation/page-registry';

export const HOME = {
  HomePage: {
    load: () => import('@/pages/home/office/home.page'),
    access: ofHeadOffice,
  },
  HomeStorePage: {
    load: () => import('@/pages/home/store/home-store.page'),
    access: ofStores,
  },
  NewHomeStorePage: {
    load: () => import('@/pages/home/new-store/new-home-store.page'),
    access: ofStores,
  },
  HomePeriodFilterModal: { load: () => import('@/modals/home/home-period-filter/home-period-filter.modal') },
  TourAppModal: { load: () => import('@/modals/home/tour/tour-app.modal') },
} satisfies Area;
