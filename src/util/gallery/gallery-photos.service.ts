import { inject, Injectable } from '@angular/core';
import type { GalleryMedia } from '@/interfaces/gallery/gallery-media';
import type { GalleryDetailsData } from '@/interfaces/gallery/gallery-pages';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { SessionService } from '@/providers/session/session.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { type Page, readPage } from '@/util/paged-list/page';
import { PlatformService } from '@/util/platform/platform.service';

export const PHOTOS_PER_PAGE = 10;

interface PhotoQuestion {
  readonly manualId: number;
  readonly spaceId: number;
  readonly page: number;
  readonly search?: string | null;
}

/** Fetches the five-star photos of a space, and shows them one by one. */
@Injectable({ providedIn: 'root' })
export class GalleryPhotosService {
  private readonly manuals = inject(ManualsService);
  private readonly navigation = inject(NavigationService);
  private readonly session = inject(SessionService);
  private readonly isWeb = inject(PlatformService).isWeb;

  async readPage(question: PhotoQuestion): Promise<Page<GalleryMedia>> {
    const { data, meta } = await this.manuals.getMedias(
      { ...question, size: PHOTOS_PER_PAGE },
      this.session.user()!.id,
    );
    return readPage({ data, meta: meta ?? {} });
  }

  /** On the desktop a dialog, and then this ends when that is closed; elsewhere a page. */
  async openViewer(details: GalleryDetailsData): Promise<void> {
    if (this.isWeb) await this.navigation.openDialog('FiveStarSlidesModal', details);
    else await this.navigation.push('ManualsFiveStarGaleryDetailsPage', details);
  }
}
