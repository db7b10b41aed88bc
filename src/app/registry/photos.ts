/*
 * Ties the photo dialogs and two popovers to loaders that fetch their code on demand. Popovers are
 * entered in the same form as dialogs, and no entry has a condition, so the opening page decides
 * who gets here.
 */
import type { Area } from '@/util/navigation/page-registry';

export const PHOTOS = {
  ComparePhotoModal: { load: () => import('@/modals/photos/compare-photo/compare-photo.modal') },
  CropPhotoModal: { load: () => import('@/modals/photos/crop-photo/crop-photo.modal') },
  DrawingPhotoModal: { load: () => import('@/modals/photos/drawing-photo/drawing-photo.modal') },
  PhotoInfoModal: { load: () => import('@/modals/photos/photo-info/photo-info.modal') },
  PhotoViewerModal: { load: () => import('@/modals/photos/photo-viewer/photo-viewer.modal') },
  ColorsPopover: { load: () => import('@/popover/colors/colors.popover') },
  WidthPopover: { load: () => import('@/popover/width/width.popover') },
} satisfies Area;
