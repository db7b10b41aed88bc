import { afterRenderEffect, Component, computed, inject, input, untracked, viewChild } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { CustomTabComponent } from '@/components/custom-tab/custom-tab.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { PausedSearchDirective } from '@/components/search-box/paused-search.directive';
import { SearchBoxComponent } from '@/components/search-box/search-box.component';
import { CustomTab } from '@/interfaces/custom-tab';
import type { Manual } from '@/interfaces/manuals/manual';
import { ManualActionsService } from '@/util/manuals/manual-actions.service';
import type { ListingTab, ManualListing } from '@/util/manuals/manual-listing';
import { PlatformService } from '@/util/platform/platform.service';
import { DraftCard } from '../draft-card/draft-card';

const TITLES = { AT: 'common.active', FZ: 'common.expired', RS: 'common.drafts' } as const;

/** The keys of what a list says in its own words. */
export interface ListingTexts {
  readonly empty: Readonly<Record<ListingTab, string>>;
  readonly end: Readonly<Record<ListingTab, string>>;
  readonly noMatch: string;
  readonly loadingMore: string;
}

/** The tabs, the search box and the cards of a `ManualListing`. Its content is the list items of the published ones. */
@Component({
  selector: 'pm-manual-listing',
  imports: [
    CommonEmptyListingComponent,
    CustomTabComponent,
    DraftCard,
    ListStateComponent,
    PausedSearchDirective,
    SearchBoxComponent,
    TranslatePipe,
  ],
  templateUrl: './manual-listing.component.html',
  styleUrl: './manual-listing.component.scss',
  host: { class: 'pm-stack' },
})
export class ManualListingComponent {
  readonly listing = input.required<ManualListing>();
  readonly texts = input.required<ListingTexts>();

  private readonly actions = inject(ManualActionsService);
  protected readonly isWeb = inject(PlatformService).isWeb;

  private readonly searchBox = viewChild(SearchBoxComponent);
  protected readonly tabs = computed(() => {
    const { isAuthor, status, paging } = this.listing();
    const offered: ListingTab[] = isAuthor() ? ['AT', 'FZ', 'RS'] : ['AT', 'FZ'];
    return offered.map((tab) => new CustomTab(tab, TITLES[tab], tab === status() ? paging.list.total() : 0));
  });

  constructor() {
    // The box is out of sight during a search, and so loses the focus. A phone's keyboard would cover what is found.
    afterRenderEffect(() => {
      if (this.isWeb && this.listing().finishedSearches()) untracked(this.searchBox)?.focus();
    });
  }

  protected async confirmDeleteManual(manual: Manual): Promise<void> {
    if (await this.actions.confirmDeleteManual(manual)) this.listing().paging.list.remove(manual.id);
  }
}
