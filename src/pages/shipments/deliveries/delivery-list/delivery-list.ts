/*
 * Frames the cards that a parent places in it with a search box above and the state of the list
 * below, all driven by one `DeliveryStores`. The grid is there only while there are rows, and the
 * state below it also after a failure. Before the first rows arrive, or when a search finds none,
 * just the search box is seen.
 */
import { TitleCasePipe } from '@angular/common';
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { PausedSearchDirective } from '@/components/search-box/paused-search.directive';
import { SearchBoxComponent } from '@/components/search-box/search-box.component';
import type { DeliveryStores } from '../delivery-stores';

/** The search and the paging of `DeliveryStores`, around the cards that are placed in it. */
@Component({
  selector: 'delivery-list',
  imports: [ListStateComponent, PausedSearchDirective, SearchBoxComponent, TitleCasePipe, TranslatePipe],
  template: `
    <div class="pm-toolbar">
      <pm-search-box
        [placeholder]="'common.search_store' | translate | titlecase"
        [paused]="stores().search"
      />
    </div>
    @if (stores().deliveries.rows().length) {
      <ul class="pm-grid">
        <ng-content />
      </ul>
    }
    @if (stores().deliveries.rows().length || stores().deliveries.hasFailed()) {
      <pm-list-state
        more="button"
        hidesFailure
        [list]="stores().deliveries"
        [loadingText]="'photos_report.loading' | translate"
        [endText]="'common.all_stores_are_listed' | translate"
      />
    }
  `,
  host: { class: 'pm-stack' },
})
export class DeliveryList {
  /**
   * Has to be the instance whose rows the parent renders as cards, or the search and the paging
   * would act on another list than the one on screen.
   */
  readonly stores = input.required<DeliveryStores>();
}
