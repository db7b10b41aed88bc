import { Component, effect, inject, input, output, untracked } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { SearchBoxComponent } from '@/components/search-box/search-box.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import type { FilterData } from '@/interfaces/dashboard/filter-data';
import { PlatformService } from '@/util/platform/platform.service';
import { RankingList } from '../ranking-table/ranking-list';
import { RankingTableComponent } from '../ranking-table/ranking-table.component';

/** Who leads by the indicators: stores, people or groups of stores. On the desktop the page has the search box. */
@Component({
  selector: 'pm-ranking-tab',
  imports: [CommonEmptyListingComponent, PMIcon, RankingTableComponent, SearchBoxComponent, TranslatePipe],
  templateUrl: './ranking-tab.component.html',
  host: { class: 'pm-stack' },
})
export class RankingTabComponent {
  /** Another record fills the table anew. */
  readonly filters = input.required<FilterData>();
  /** For head office. */
  readonly isAdm = input(false);
  /** How the page holds the phone. */
  readonly orientation = input<'landscape'>();
  /** Asks the page to turn the phone on its side, or upright. */
  readonly onClickButton = output<'portrait' | undefined>();

  private readonly platform = inject(PlatformService);
  protected readonly isWeb = this.platform.isWeb;
  /** A browser's page turns with the phone. */
  protected readonly canTurn = this.platform.isApp;
  protected readonly ranking = new RankingList(this.filters);
  /** What it is narrowed by, for the page's search box. */
  readonly searched = this.ranking.searched.asReadonly();

  constructor() {
    effect(() => {
      this.filters();
      untracked(() => void this.ranking.rows.restart());
    });
  }

  search(text: string): void {
    this.ranking.search(text);
  }

  removeFilter(): void {
    this.ranking.removeFilter();
  }

  protected clickButton(): void {
    this.onClickButton.emit(this.orientation() ? 'portrait' : undefined);
  }
}
