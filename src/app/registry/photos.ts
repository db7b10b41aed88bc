import type { Area } from '@/util/navigation/page-registry';
import { unbuilt } from '../unbuilt/unbuilt';

export const PHOTOS = {
  ComparePhotoModal: { load: unbuilt },
  CropPhotoModal: { load: unbuilt },
  DrawingPhotoModal: { load: unbuilt },
  PhotoInfoModal: { load: () => import('@/modals/photos/photo-info/photo-info.modal') },
  PhotoViewerModal: { load: () => import('@/modals/photos/photo-viewer/photo-viewer.modal') },
  ColorsPopover: { load: unbuilt },
  WidthPopover: { load: unbuilt },
} satisfies Area;
