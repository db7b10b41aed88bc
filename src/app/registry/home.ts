import type { Area } from '@/util/navigation/page-registry';

export const HOME = {
  HomePage: { load: () => import('@/pages/home/office/home.page') },
  HomeStorePage: { load: () => import('@/pages/home/store/home-store.page') },
  NewHomeStorePage: { load: () => import('@/pages/home/new-store/new-home-store.page') },
  HomePeriodFilterModal: { load: () => import('@/modals/home/home-period-filter/home-period-filter.modal') },
  TourAppModal: { load: () => import('@/modals/home/tour/tour-app.modal') },
} satisfies Area;
