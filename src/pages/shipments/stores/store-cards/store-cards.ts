import { Component, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import type { StoreList } from '../store-list';

export interface EmptyTexts {
  readonly heading: string;
  readonly text: string;
}

/**
 * The filter button, the count and the paging of a `StoreList`, around the cards that are placed in it. What is marked
 * `above` stands before the first.
 */
@Component({
  selector: 'store-cards',
  imports: [CommonEmptyListingComponent, IonIcon, ListStateComponent, TranslatePipe],
  templateUrl: './store-cards.html',
  styles: '.pm-muted { font-size: var(--pm-text-sm) }',
  host: { class: 'pm-stack' },
})
export class StoreCards {
  readonly list = input.required<StoreList>();
  /** Shown for as long as there is no card. Without them an empty list says nothing. */
  readonly empty = input<EmptyTexts>();
}
