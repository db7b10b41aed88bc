/*
 * Joins a status view with a list of stores into what the screen draws: an entry for each loaded
 * store and one summary for the shipment. Both are computed from the `view` and `list` inputs, so
 * another page of stores or another view renews them by itself. Nothing is loaded here; the page
 * that owns the `StoreList` has to do that.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { ProgressBarComponent } from '@/components/progress-bar/progress-bar.component';
import { LastDeliveryComponent } from '@/components/shipments/last-delivery/last-delivery.component';
import { ShipmentCardComponent } from '@/components/shipments/shipment-card/shipment-card.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { PageRef } from '@/util/navigation/page-ref';
import { StoreCards } from '../../store-cards/store-cards';
import type { StoreList } from '../../store-list';
import { CountedBar } from '../counted-bar/counted-bar';
import { cardCounters, counted, type StatusView } from '../status-views';

/** The whole screen of a `StoresStatusPage`: a summary, and a card for each store with its counters. */
@Component({
  selector: 'stores-by-status',
  imports: [
    CountedBar,
    IonContent,
    LastDeliveryComponent,
    ProgressBarComponent,
    ShipmentCardComponent,
    StoreCards,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './stores-by-status.html',
  styleUrl: './stores-by-status.scss',
})
export class StoresByStatus {
  readonly view = input.required<StatusView>();
  readonly list = input.required<StoreList>();
  /** Those of the whole shipment, for a view whose summary counts stores. */
  readonly totalStores = input(0);

  protected readonly pageRef = inject(PageRef);

  /**
   * Reads `view` as well as the rows, since the counters of a store are worked out from its
   * `items` for that view.
   */
  protected readonly cards = computed(() =>
    this.list()
      .stores.rows()
      .map((store) => ({ store, counters: cardCounters(this.view(), store.items) })),
  );
  /**
   * Falsy while the view has no `summary` or no answer with a `total` has come, so `counted` gets
   * both or is not called.
   */
  protected readonly summary = computed(() => {
    const [counters, total] = [this.view().summary, this.list().stores.answer()?.total];
    return counters && total && { pieces: counted(counters, total), whole: total.total };
  });
}
