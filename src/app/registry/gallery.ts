import type { Area } from '@/util/navigation/page-registry';
import { unbuilt } from '../unbuilt/unbuilt';

export const GALLERY = {
  ManualsFiveStarGaleryDetailsPage: { load: unbuilt },
  ManualsFiveStarGaleryReactionsPage: { load: unbuilt },
  ManualsFiveStarGalleryPage: { load: unbuilt },
  FiveStarSlidesModal: { load: unbuilt },
  Top10FiveStarsModal: { load: unbuilt },
} satisfies Area;
