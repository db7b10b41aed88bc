/*
 * Lists five-star photos as a feed or a grid and opens the viewer at the chosen one. It has two
 * modes: the top ten are ranked once from the photos handed in, while a space's photos are fetched
 * through the paged list each time the page is entered. The search text lives in a signal that
 * loadData reads for each page, so a new text takes effect through a restart of the list. The
 * viewer is given the same rows, text and ids, so that both work on one selection.
 */
import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { GridGalleryComponent } from '@/components/gallery/grid-gallery/grid-gallery.component';
import { PhotoFeedComponent } from '@/components/gallery/photo-feed/photo-feed.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { SearchBoxComponent } from '@/components/search-box/search-box.component';
import { SectionHeaderComponent } from '@/components/section-header/section-header.component';
import { TaskCardComponent } from '@/components/task-card/task-card.component';
import { SearchToggleComponent } from '@/components/search-toggle/search-toggle.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { CalendarBlackIcon } from '@/icons/icons/calendar-black.icon';
import { FeedGalleryIcon } from '@/icons/icons/feed-gallery.icon';
import { GridGalleryIcon } from '@/icons/icons/grid-gallery.icon';
import { HeartIcon18 } from '@/icons/icons/heart-18.icon';
import { StarUnfilledIcon } from '@/icons/icons/star-unfilled.icon';
import type { GalleryMedia } from '@/interfaces/gallery/gallery-media';
import type { GalleryManual } from '@/interfaces/gallery/gallery-pages';
import { StorageService } from '@/providers/storage/storage.service';
import { formatDay } from '@/util/dates/days';
import { GalleryLikesService } from '@/util/gallery/gallery-likes.service';
import { GalleryPhotosService, PHOTOS_PER_PAGE } from '@/util/gallery/gallery-photos.service';
import { ManualUtils } from '@/util/manuals/manual-utils';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PageRef } from '@/util/navigation/page-ref';
import type { Page } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';
import { PlatformService } from '@/util/platform/platform.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';

type GalleryView = 'feed' | 'grid';

/** All five-star photos of one space of a manual, page by page, or the manual's top ten. */
@Component({
  selector: 'page-manuals-five-star-gallery-page',
  imports: [
    CalendarBlackIcon,
    FeedGalleryIcon,
    GridGalleryComponent,
    GridGalleryIcon,
    HeartIcon18,
    IonContent,
    ListStateComponent,
    PhotoFeedComponent,
    SearchBoxComponent,
    SearchToggleComponent,
    SectionHeaderComponent,
    StarUnfilledIcon,
    TaskCardComponent,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './manuals-five-star-gallery.page.html',
  styleUrl: './manuals-five-star-gallery.page.scss',
})
export class ManualsFiveStarGalleryPage implements OnInit {
  readonly manualData = input.required<GalleryManual>();
  readonly top10 = input.required<boolean>();
  readonly spaceName = input.required<string>();
  /** The top ten have none. */
  readonly spaceId = input.required<number | null>();
  readonly totalData = input.required<number>();
  /** The top ten; a space's photos are fetched anew. */
  readonly listPhotos = input.required<readonly GalleryMedia[]>();

  private readonly navigation = inject(NavigationService);
  private readonly photos = inject(GalleryPhotosService);
  private readonly storage = inject(StorageService);
  private readonly tracking = inject(UsageTrackingService);
  protected readonly likes = inject(GalleryLikesService);
  protected readonly page = inject(PageRef);
  protected readonly isWeb = inject(PlatformService).isWeb;

  protected readonly formatPublicatedAt = formatDay;
  /** None until a phone has read its preference, so that the photos are laid out once. */
  protected readonly typeView = signal<GalleryView | null>(this.isWeb ? 'grid' : null);
  protected readonly showFilter = signal(false);
  /** What the list on screen was searched for. */
  protected readonly textFilter = signal<string | null>(null);
  /**
   * The loader is wrapped in an arrow function because it reads required inputs, which have no
   * value yet while the fields are being initialised.
   */
  protected readonly medias = new PagedList((page) => this.loadData(page), {
    // All but the pages that scrolling asks for.
    covers: (page) => this.isWeb || page === 1,
    onFailure: () => undefined,
  });
  /**
   * With 20 of 57 photos loaded, a space called Entrance reads "Entrance (20/57)". The name stands
   * alone for the top ten, and for a space as long as the list knows no total. A total of 0 is
   * still shown, as "(0/0)", because the check is for undefined.
   */
  protected readonly title = computed(() => {
    const total = this.top10() ? undefined : this.medias.total();
    return total === undefined
      ? this.spaceName()
      : `${this.spaceName()} (${this.medias.rows().length}/${total})`;
  });

  /**
   * Required inputs can be read from here on, but not in the constructor. A space's photos are
   * left to ionViewWillEnter.
   */
  ngOnInit(): void {
    if (!this.top10()) return;
    // The place is the index within the list handed in, so its order is the ranking and the first
    // photo gets 0.
    const ranked = this.listPhotos().map((photo, place) =>
      ManualUtils.mapFiveStarDetailData(photo, place, true),
    );
    // The total equals the number of rows, so the list starts out complete: ten photos handed in
    // give ten of ten.
    this.medias.startWith(ranked, { total: ranked.length, perPage: PHOTOS_PER_PAGE });
  }

  /**
   * Runs again on the return from the viewer or the reactions, so a space's list then starts over
   * from the server. The top ten keep the rows they got in ngOnInit.
   */
  ionViewWillEnter(): void {
    this.tracking.screen('Acessou a página de galeria 5 estrelas');
    if (!this.isWeb) void this.readView();
    if (!this.top10()) void this.medias.restart();
  }

  /**
   * The text is set before the restart because loadData takes it from the signal, not as an
   * argument.
   */
  protected search(text: string | null): void {
    this.textFilter.set(text);
    void this.medias.restart();
  }

  /**
   * Without a text there is nothing to undo, and the list is spared a needless restart.
   */
  protected removeFilter(): void {
    if (this.textFilter() !== null) this.search(null);
  }

  /**
   * Hiding the search box also drops its text, as the list would otherwise stay narrowed with no
   * box to show why.
   */
  protected searchToggle(): void {
    this.showFilter.update((isShown) => !isShown);
    this.removeFilter();
  }

  protected changeView(view: GalleryView): void {
    this.typeView.set(view);
    void this.storage.setPreferences('VIEW_GALLERY_5_STARS', view);
  }

  /**
   * The index counts within the rows passed along as evidences, so both must come from the same
   * list. The total handed in by the opener stands in only while the list has none of its own; a
   * total of 0 is kept.
   */
  protected openExecution(index: number): void {
    void this.photos.openViewer({
      index,
      pageTitle: this.spaceName(),
      dataRequestMedia: {
        totalData: this.medias.total() ?? this.totalData(),
        manualId: this.manualData().id,
        spaceId: this.spaceId(),
        search: this.textFilter(),
      },
      evidences: this.medias.rows(),
    });
  }

  protected goToReactions(evidence: GalleryMedia): void {
    void this.navigation.push('ManualsFiveStarGaleryReactionsPage', { evidence });
  }

  /**
   * Anything stored other than "grid", or nothing at all, gives the feed.
   */
  private async readView(): Promise<void> {
    const stored = await this.storage.getPreferences('VIEW_GALLERY_5_STARS');
    this.typeView.set(stored === 'grid' ? 'grid' : 'feed');
  }

  /**
   * The assertion on spaceId holds for a space's photos only, as the top ten come with null.
   */
  private async loadData(page: number): Promise<Page<GalleryMedia>> {
    // Likes still being sent are waited for first, since a page read before them could come back
    // without them.
    await this.likes.whenAllSent();
    return this.photos.readPage({
      manualId: this.manualData().id,
      spaceId: this.spaceId()!,
      search: this.textFilter(),
      page,
    });
  }
}
