/*
 * Lists who reacted to a photo, page by page, under tabs for all, likes and views. The photo and
 * the chosen tab decide what is listed: an effect restarts the list when either changes, and the
 * list then calls loadData for its pages. Each request first waits for the likes service to be
 * done with the photo, so the order of the calls in loadData matters.
 */
import { Component, computed, effect, inject, input, signal, untracked } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { CustomTabComponent } from '@/components/custom-tab/custom-tab.component';
import { InfoProfileComponent } from '@/components/info-profile/info-profile.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { HeartIcon18 } from '@/icons/icons/heart-18.icon';
import { HeartIconBlack } from '@/icons/icons/heart-black.icon';
import { ShowIcon } from '@/icons/icons/show.icon';
import { CustomTab } from '@/interfaces/custom-tab';
import type { GalleryMedia } from '@/interfaces/gallery/gallery-media';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { GalleryLikesService } from '@/util/gallery/gallery-likes.service';
import { readPage } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';
import { formatSendDate } from '@/util/dates/send-date';

/** For each tab what the server calls it, and the word for what an empty list lacks. */
const FILTERS = {
  all: { view: null, emptyTitle: 'common.reaction' },
  likes: { view: 'like', emptyTitle: 'common.like' },
  views: { view: 'visualized', emptyTitle: 'common.visualization' },
} as const;

type FilterType = keyof typeof FILTERS;

/** Who has seen a five-star photo, and who likes it. */
@Component({
  selector: 'pm-five-star-reactions',
  imports: [
    CommonEmptyListingComponent,
    CustomTabComponent,
    HeartIcon18,
    InfoProfileComponent,
    ListStateComponent,
    ShowIcon,
    TranslatePipe,
  ],
  templateUrl: './five-star-reactions.component.html',
  styleUrl: './five-star-reactions.component.scss',
  host: { class: 'pm-stack' },
})
export class FiveStarReactionsComponent {
  readonly evidence = input.required<GalleryMedia>();

  private readonly likes = inject(GalleryLikesService);
  private readonly manuals = inject(ManualsService);

  protected readonly filterType = signal<FilterType>('all');
  protected readonly filter = computed(() => FILTERS[this.filterType()]);
  /**
   * The failure handler does nothing, so this component adds no message of its own when a page
   * fails to load.
   */
  protected readonly reactions = new PagedList((page) => this.loadData(page), { onFailure: () => undefined });
  protected readonly icons = { likes: HeartIconBlack, views: ShowIcon };
  protected readonly tabs = computed(() => {
    // The first tab shows the larger count, not the sum: 3 likes and 8 views give 8, 3 and 8.
    const [likes, views] = [this.evidence().likesCount(), this.evidence().viewsCount()];
    return [
      new CustomTab<FilterType>('all', 'common.all', String(Math.max(likes, views))),
      new CustomTab<FilterType>('likes', 'common.likes', String(likes)),
      new CustomTab<FilterType>('views', 'common.views', String(views)),
    ];
  });

  constructor() {
    // Its first run starts the list, so no other code here has to load the first page. It stands
    // in the constructor because effect needs an injection context.
    effect(() => {
      // This call and the next are made only to be tracked. Without them the effect would not run
      // again for another photo or tab.
      this.evidence();
      this.filterType();
      // Untracked, because signals that restart reads before its first await would otherwise
      // become dependencies of the effect and could set it off again.
      void untracked(() => this.reactions.restart());
    });
  }

  /** The server counts these pages from 0. */
  private async loadData(page: number) {
    // Both are read before the first await, so a tab or photo changed during the wait cannot mix
    // into this request.
    const [photo, { view }] = [this.evidence(), this.filter()];
    // Must come before the request: asked for earlier, the answer could still lack a like that is
    // on its way.
    await this.likes.whenSent(photo);
    // The list's page 1 is the server's page 0. On the first tab view is null.
    const answer = await this.manuals.getReactions(photo.id, view, page - 1);
    // The server gives like as a number, so 0 becomes false and 1 true. A record without create_at
    // hands undefined to formatSendDate.
    return readPage(answer, ({ user, create_at, like }) => ({
      user,
      viewingTime: formatSendDate(create_at?.date),
      liked: like > 0,
    }));
  }
}
