import type { Area } from '@/util/navigation/page-registry';
import { unbuilt } from '../unbuilt/unbuilt';

export const HOME = {
  HomePage: { load: unbuilt },
  HomeStorePage: { load: unbuilt },
  NewHomeStorePage: { load: unbuilt },
  HomePeriodFilterModal: { load: unbuilt },
  TourAppModal: { load: unbuilt },
} satisfies Area;
