import { computed, Directive, inject, input, type OnInit, signal } from '@angular/core';
import type { GalleryMedia } from '@/interfaces/gallery/gallery-media';
import type { GalleryDetailsData } from '@/interfaces/gallery/gallery-pages';
import { PagedList } from '@/util/paged-list/paged-list';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { GalleryLikesService } from './gallery-likes.service';
import { GalleryPhotosService, PHOTOS_PER_PAGE } from './gallery-photos.service';

/** Further photos are asked for while one of so many last ones is shown. */
const NEAR_THE_END = 2;

/**
 * What the phone's page and the desktop's dialog do alike: they show five-star photos one by one, count each as seen,
 * and go on beyond those that the opener had loaded.
 */
@Directive()
export abstract class FiveStarViewer implements OnInit {
  /** The position of the photo to open on. */
  readonly index = input.required<number>();
  readonly pageTitle = input.required<string>();
  readonly dataRequestMedia = input.required<GalleryDetailsData['dataRequestMedia']>();
  readonly evidences = input.required<readonly GalleryMedia[]>();

  private readonly source = inject(GalleryPhotosService);
  private readonly tracking = inject(UsageTrackingService);
  protected readonly likes = inject(GalleryLikesService);

  private readonly list = new PagedList(
    (page) => {
      const { manualId, spaceId, search } = this.dataRequestMedia();
      return this.source.readPage({ manualId: manualId!, spaceId: spaceId!, search, page });
    },
    // The photo on display keeps its place.
    { onFailure: console.debug, renews: false },
  );
  protected readonly photos = this.list.rows;
  protected readonly totalData = computed(() => this.dataRequestMedia().totalData);
  protected readonly activeIndex = signal(0);
  protected readonly active = computed(() => this.photos().at(this.activeIndex()));

  ngOnInit(): void {
    this.list.startWith(this.evidences(), { total: this.totalData(), perPage: PHOTOS_PER_PAGE });
    this.slideChanged(this.index());
  }

  /** Each visit begins at the photo on which the viewer was opened. */
  ionViewWillEnter(): void {
    this.tracking.screen(`Acessou os ${this.pageTitle()} da Galeria 5 Estrelas`, { alsoOnIos: true });
    this.slideChanged(this.index());
  }

  protected slideChanged(position: number): void {
    this.activeIndex.set(Math.max(0, Math.min(position, this.photos().length - 1)));
    const photo = this.active();
    if (photo) void this.likes.registerView(photo);
  }

  /** True when this call has brought further photos. */
  protected async loadMoreData(): Promise<boolean> {
    const held = this.photos().length;
    if (this.list.isLoading() || this.activeIndex() < held - NEAR_THE_END) return false;
    // A page may hold only photos that were handed over already.
    do await this.list.loadMore();
    while (this.photos().length === held && this.list.hasMore() && !this.list.hasFailed());
    return this.photos().length > held;
  }
}
