import { computed, inject, type Signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { GallerySection, GallerySpaceRow } from '@/interfaces/gallery/gallery-media';
import type { GalleryTap } from '@/interfaces/gallery/gallery-pages';
import type { Manual } from '@/interfaces/manuals/manual';
import { TypeNotificationEnum } from '@/interfaces/modal-notification';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { SessionService } from '@/providers/session/session.service';
import { StorageService } from '@/providers/storage/storage.service';
import { AlertService } from '@/util/alert/alert.service';
import { FailureService } from '@/util/failure/failure.service';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { Lifetime } from '@/util/lifetime/lifetime';
import { ManualUtils } from '@/util/manuals/manual-utils';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { type Page, readPage } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';
import { PlatformService } from '@/util/platform/platform.service';
import { GalleryLikesService } from './gallery-likes.service';
import { GalleryPhotosService } from './gallery-photos.service';

/** The two sections of a manual's page. */
export type ManualSection = 'manual' | 'gallery';

interface GalleryOptions {
  /** The gallery page is headed with the stores' deadline in place of the manual's end. */
  readonly isStore: boolean;
}

/**
 * A manual's five-star photos: the ten most liked, and those of each space. A field of the manual's page, which shows
 * it in `pm-gallery-section`. That says when nothing could be loaded; the user is told of no other failure.
 */
export class ManualGallery {
  private readonly alerts = inject(AlertService);
  private readonly failure = inject(FailureService);
  private readonly likes = inject(GalleryLikesService);
  private readonly manuals = inject(ManualsService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly photos = inject(GalleryPhotosService);
  private readonly session = inject(SessionService);
  private readonly storage = inject(StorageService);
  private readonly translate = inject(TranslateService);
  private readonly isWeb = inject(PlatformService).isWeb;
  private readonly lifetime = new Lifetime();

  private readonly top10 = new LatestLoad(
    async () => {
      await this.likes.whenAllSent();
      return (await this.manuals.getGalleryTop10(this.manual().id, this.session.user()!.id)).data;
    },
    { onFailure: () => undefined },
  );

  readonly galleryTop10 = computed(() => this.top10.value() ?? []);
  readonly gallerySpaces = new PagedList(
    (page) => (page === 1 ? this.readSpaces(page) : this.showMoreSpaces(page)),
    { onFailure: () => undefined },
  );
  /** Both lists have arrived, and hold nothing. */
  readonly isEmpty = computed(
    () =>
      this.gallerySpaces.isEmpty() &&
      !this.galleryTop10().length &&
      [this.top10, this.gallerySpaces].every((list) => !list.isLoading() && !list.hasFailed()),
  );
  /** There is nothing to show, because a list has not arrived. */
  readonly hasFailed = computed(
    () =>
      !this.galleryTop10().length &&
      !this.gallerySpaces.rows().length &&
      [this.top10, this.gallerySpaces].some((list) => list.hasFailed()),
  );

  constructor(
    private readonly manual: Signal<Manual>,
    private readonly options: GalleryOptions,
  ) {}

  /** The top ten, then the first spaces; what is shown stays until it is replaced. */
  async getGallery(): Promise<void> {
    if ((await this.top10.reload()) && !this.lifetime.hasEnded) await this.gallerySpaces.showPage(1);
  }

  async openExecution(tap: GalleryTap, section: GallerySection): Promise<void> {
    await this.photos.openViewer(
      ManualUtils.mapInfosToDetailsPage(tap, section, this.manual(), this.translate),
    );
    // A phone's page loads again by itself, on the return to it.
    if (this.isWeb && !this.lifetime.hasEnded) await this.getGallery();
  }

  openGalleryFiveStars(section: GallerySection): Promise<void> {
    const isTop10 = !('space' in section);
    return this.navigation.push('ManualsFiveStarGalleryPage', {
      ...ManualUtils.mapDataGalleryPage(
        section,
        isTop10,
        this.manual(),
        this.options.isStore,
        this.translate,
      ),
    });
  }

  /** Announces the gallery to those who give stars, once on each device. */
  async showNewsInfoStar(): Promise<void> {
    if (!this.session.hasPermission('five-stars')) return;
    if ((await this.storage.getShowClue('MANUAL_NOTIFICATION_5STAR')) || this.lifetime.hasEnded) return;
    await this.alerts.notify({
      type: TypeNotificationEnum.IMAGE,
      title: 'common.we_have_news',
      message: this.isWeb
        ? 'common.message_news_gallery_5_stars_web'
        : 'common.message_news_gallery_5_stars_mobile',
      button: 'common.continue_uppercase',
      data: { image: 'assets/imgs/image-modal-5-star.svg' },
    });
    await this.storage.setShowClue('MANUAL_NOTIFICATION_5STAR', true);
  }

  private async showMoreSpaces(page: number): Promise<Page<GallerySpaceRow>> {
    const read = () => this.readSpaces(page);
    try {
      return await (this.isWeb ? this.notice.whileLoading(read) : read());
    } catch (error) {
      await this.failure.report(error, () => undefined);
      throw error;
    }
  }

  private async readSpaces(page: number): Promise<Page<GallerySpaceRow>> {
    const { data, meta } = await this.manuals.getGallerySpaces(
      this.manual().id,
      this.session.user()!.id,
      page,
    );
    return readPage({ data, meta: meta ?? {} });
  }
}
