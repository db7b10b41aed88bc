/*
 * Ties the gallery pages and dialogs to their loaders; the pages carry `needsRecord`, the dialogs
 * no condition.
 */
import type { Area } from '@/util/navigation/page-registry';

export const GALLERY = {
  ManualsFiveStarGaleryDetailsPage: {
    // 'galery' is part of the name and of the path here, and 'gallery' in the third page; an
    // import finds its file only by the exact spelling.
    load: () => import('@/pages/gallery/details/manuals-five-star-galery-details.page'),
    needsRecord: true,
  },
  ManualsFiveStarGaleryReactionsPage: {
    load: () => import('@/pages/gallery/reactions/manuals-five-star-galery-reactions.page'),
    needsRecord: true,
  },
  ManualsFiveStarGalleryPage: {
    load: () => import('@/pages/gallery/gallery-page/manuals-five-star-gallery.page'),
    needsRecord: true,
  },
  FiveStarSlidesModal: { load: () => import('@/modals/gallery/five-star-slides/five-star-slides.modal') },
  Top10FiveStarsModal: { load: () => import('@/modals/gallery/top10-five-stars/top10-five-stars.modal') },
} satisfies Area;
