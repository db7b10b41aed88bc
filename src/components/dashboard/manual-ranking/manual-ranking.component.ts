/*
 * Shows a ranking table with an optional search box, both working on one `RankingList`. That list
 * holds the rows and the search, while this component restarts the rows when the filters change. A
 * parent can follow `isLoading` and call `showPositionStore` to scroll to the reader's own row.
 */
import { Component, effect, ElementRef, inject, input, untracked } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CommonSearchBoxComponent } from '@/components/common-search-box/common-search-box.component';
import { EmptyListingSearchComponent } from '@/components/home/empty-listing-search/empty-listing-search.component';
import type { FilterData } from '@/interfaces/dashboard/filter-data';
import { nextPaint } from '@/util/wait/wait';
import { RankingList } from '../ranking-table/ranking-list';
import { RankingTableComponent } from '../ranking-table/ranking-table.component';

/** Who leads by the results of the manuals, in the server's order. */
@Component({
  selector: 'pm-manual-ranking',
  imports: [CommonSearchBoxComponent, EmptyListingSearchComponent, RankingTableComponent, TranslatePipe],
  template: `
    @if (searchBox()) {
      <div class="pm-toolbar">
        <pm-common-search-box
          [placeholder]="'common.placeholder_search_indicators' | translate"
          [textFilter]="ranking.searched()"
          (onSearch)="ranking.search($event)"
          (onCancel)="ranking.removeFilter()"
        />
      </div>
    }
    <pm-ranking-table ofResults [ranking]="ranking">
      <pm-empty-listing-search [title]="'common.no_item_found' | translate" />
    </pm-ranking-table>
  `,
  host: { class: 'pm-stack' },
})
export class ManualRankingComponent {
  readonly filters = input.required<FilterData>();
  readonly searchBox = input(false);

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  /**
   * Takes the signal itself, not its value: a required input cannot be read yet while the fields
   * are being set up.
   */
  protected readonly ranking = new RankingList(this.filters);
  readonly isLoading = this.ranking.rows.isLoading;

  constructor() {
    // Tracks the filters alone; signals read during the restart, such as those of the list, must
    // not start it again.
    effect(() => {
      this.filters();
      untracked(() => void this.ranking.rows.restart());
    });
  }

  /** Brings the reader's own store into sight. */
  async showPositionStore(): Promise<void> {
    // The order matters: the store is looked up first, then a paint is awaited so that its row can
    // be in the DOM before it is queried. If no element has the class `own`, nothing scrolls.
    await this.ranking.findOwnStore();
    await nextPaint();
    this.host.querySelector('.own')?.scrollIntoView({ block: 'center' });
  }
}
