/*
 * Lists the store's tasks with their filter counts and a search box that can be shown or put away.
 * The tasks, their search and their loading belong to the HomeTasks object that comes in; the
 * slide itself holds just whether the box is open. Closing a search therefore has to work on both:
 * hide the box here, then clear and reload there.
 */
import { afterRenderEffect, Component, inject, input, output, signal, viewChild } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { EmptyListingSearchComponent } from '@/components/home/empty-listing-search/empty-listing-search.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { PausedSearchDirective } from '@/components/search-box/paused-search.directive';
import { SearchBoxComponent } from '@/components/search-box/search-box.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { PlatformService } from '@/util/platform/platform.service';
import { FilterCardsComponent } from '../filter-cards/filter-cards.component';
import type { HomeTasks } from '../home-tasks';
import { ListingTitleComponent } from '../listing-title/listing-title.component';
import { BadgeFlagComponent } from '../task-card/badge-flag.component';
import { TaskCardV2Component } from '../task-card/task-card-v2.component';
import { TimeLimitComponent } from '../task-card/time-limit.component';

/** The first slide of the home: the tasks under their counts. */
@Component({
  selector: 'task-slide',
  imports: [
    BadgeFlagComponent,
    CommonEmptyListingComponent,
    EmptyListingSearchComponent,
    FilterCardsComponent,
    ListingTitleComponent,
    ListStateComponent,
    PausedSearchDirective,
    PMIcon,
    SearchBoxComponent,
    TaskCardV2Component,
    TimeLimitComponent,
    TranslatePipe,
  ],
  templateUrl: './task-slide.html',
  styleUrl: './task-slide.scss',
  host: { class: 'pm-stack' },
})
export class TaskSlide {
  readonly tasks = input.required<HomeTasks>();
  /** Otherwise it waits beside the screen, where the tour has nothing to point at. */
  readonly isShown = input.required<boolean>();
  readonly onSeeResult = output();

  /**
   * Undefined as long as the template doesn't render the box.
   */
  private readonly searchBox = viewChild(SearchBoxComponent);

  protected readonly isWeb = inject(PlatformService).isWeb;
  protected readonly showsSearch = signal(false);

  /**
   * Reading the query inside the effect makes it run again when the box appears, so the focus
   * follows after the box is in the page. While there is no box the call is skipped.
   */
  constructor() {
    afterRenderEffect(() => this.searchBox()?.focus());
  }

  /** No search stays in force without its box. */
  protected toggleSearch(): void {
    // Either one is enough to count as a search, so text in the box is also dropped when the other
    // signal is still empty.
    const { typed, text } = this.tasks().search;
    if (typed() || text()) this.cancelSearch();
    else this.showsSearch.update((shows) => !shows);
  }

  /**
   * The search is cleared before the tasks are loaded, so that the reload starts without it.
   * Hiding the box alone would leave the list filtered with nothing on the screen to tell why.
   */
  protected cancelSearch(): void {
    this.showsSearch.set(false);
    this.tasks().search.clear();
    void this.tasks().loadTasks();
  }
}
