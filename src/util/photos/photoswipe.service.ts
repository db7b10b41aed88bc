import { inject, Injectable, signal } from '@angular/core';
import { EvidencesService } from '@/providers/evaluation/evidences.service';
import { phoneFrame } from '@/util/device/phone-frame';
import { StoredFileService } from '@/util/file/stored-file.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import type { PageParams } from '@/util/navigation/page-types';
import { NoticeService } from '@/util/notice/notice.service';
import { PlatformService } from '@/util/platform/platform.service';
import type { GalleryImage } from './gallery-image';
import { PhotoLibraryService } from './photo-library.service';

interface GalleryOptions {
  /** Which picture is shown first. */
  readonly index?: number;
  /** Lets the user mark the pictures as favourites. */
  readonly likeEnabled?: boolean;
}

/** Shows pictures full screen, with zoom and swipe, and does what the viewer's controls ask for. */
@Injectable({ providedIn: 'root' })
export class PhotoswipeService {
  private readonly evidences = inject(EvidencesService);
  private readonly files = inject(StoredFileService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly photoLibrary = inject(PhotoLibraryService);
  private readonly platform = inject(PlatformService);

  /** A page that a notification opens covers the viewer of the one beneath, and shows photos of its own. */
  private openViewers = 0;
  private readonly toggling = new Set<GalleryImage>();
  private readonly downloads = signal(0);
  /** While it is positive the viewer's download control waits. */
  readonly downloading = this.downloads.asReadonly();

  /** Pictures with nothing but their captions. */
  openImage(images: readonly GalleryImage[]): Promise<void> {
    return this.open({ images });
  }

  /** A series, with long captions cut and a panel of information on each picture. */
  openGallery(
    images: readonly GalleryImage[],
    { index = 0, likeEnabled = false }: GalleryOptions = {},
  ): Promise<void> {
    return this.open({ images, index, likeEnabled, isGallery: true });
  }

  /** Marks a picture as a favourite, or takes the mark away, once the server has done so. */
  async toggleLike(image: GalleryImage): Promise<void> {
    // A second tap on a slow network would take back the first.
    if (this.toggling.has(image)) return;
    this.toggling.add(image);
    try {
      await this.evidences.favoriteEvidence(image.id!);
      image.liked?.update((liked) => !liked);
    } catch {
      this.notice.showError();
    } finally {
      this.toggling.delete(image);
    }
  }

  /** Saves a picture on the user's device; false when it could not be saved, which the user has been told. */
  async downloadImage(image: GalleryImage, showNotice = true): Promise<boolean> {
    this.downloads.update((count) => count + 1);
    try {
      if (!this.platform.isApp) return await this.files.saveInBrowser(image.src, image.id ?? 'foto');
      await this.photoLibrary.saveImage(image.src, showNotice);
      return true;
    } catch {
      return false;
    } finally {
      this.downloads.update((count) => count - 1);
    }
  }

  private async open(params: PageParams<'PhotoViewerModal'>): Promise<void> {
    this.openViewers++;
    if (this.platform.isApp) void phoneFrame.showStatusBar(false);
    try {
      await this.navigation.openDialog('PhotoViewerModal', params);
    } finally {
      this.openViewers--;
      if (this.platform.isApp && !this.openViewers) void phoneFrame.showStatusBar(true);
    }
  }
}
