/*
 * Lists the stores of a manual, narrowed by a status, by a group or person, or by both, and
 * supplies the counters from which a status can be chosen. `stores` and `figures` load separately:
 * the rows are read on every entering, the figures just while a group or person is given and no
 * status is chosen. Both read the inputs and `chosenStatus` at the time of loading, so a new
 * status must be set before the list is asked again.
 */
import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { ManualTitleComponent } from '@/components/manuals/manual-title/manual-title.component';
import {
  COUNTED_STATUSES,
  StoreCountersComponent,
} from '@/components/manuals/store-counters/store-counters.component';
import { StoreTableComponent } from '@/components/manuals/store-table/store-table.component';
import { PausedSearchDirective } from '@/components/search-box/paused-search.directive';
import { SearchBoxComponent } from '@/components/search-box/search-box.component';
import { SectionHeaderComponent } from '@/components/section-header/section-header.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import type { Manual, StoreCounters } from '@/interfaces/manuals/manual';
import type {
  ManualGroupCounters,
  ManualProgressRow,
  ManualStoreRow,
  StoreGrouping,
} from '@/interfaces/manuals/manual-follow-up';
import type { ManualStoreStatusCode } from '@/interfaces/manuals/status-codes';
import { CountedPipe } from '@/pipes/counted.pipe';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { ManualActionsService } from '@/util/manuals/manual-actions.service';
import { ManualStores } from '@/util/manuals/manual-stores';
import { PageRef } from '@/util/navigation/page-ref';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';

/**
 * `All` has no entry on purpose of the lookup in `byLabel`: it gives undefined there, and the
 * heading of the status is used. So `Group` with `AP` reads as stores by groups, and `All` with
 * `AP` as approved stores.
 */
const HEADINGS: Partial<Record<StoreGrouping | ManualStoreStatusCode | 'All', string>> = {
  Group: 'common.stores_by_groups',
  Commercial: 'common.stores_by_commercial',
  Supervisor: 'common.stores_by_vm',
  NI: 'common.stores_not_started',
  EM: 'common.stores_in_assembly',
  AA: 'common.stores_awaiting_approval',
  RP: 'common.stores_rejected',
  AP: 'common.stores_approved',
};

/** The stores of a manual in one status, or those of one group, commercial user or supervisor. */
@Component({
  selector: 'page-stores-active',
  imports: [
    CommonEmptyListingComponent,
    CountedPipe,
    IonContent,
    ListStateComponent,
    ManualTitleComponent,
    PausedSearchDirective,
    SearchBoxComponent,
    SectionHeaderComponent,
    StoreCountersComponent,
    StoreTableComponent,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './stores-active.page.html',
})
export class StoresActivePage {
  readonly manual = input.required<Manual>();
  /** Without one, the page offers its counters to choose from. */
  readonly status = input<ManualStoreStatusCode | null>();
  readonly by = input<StoreGrouping | 'All' | null>();
  /** The group or the person that `by` speaks of. */
  readonly byObject = input<Pick<ManualProgressRow, 'id' | 'name'> | null>();

  private readonly actions = inject(ManualActionsService);
  private readonly manuals = inject(ManualsService);
  private readonly tracking = inject(UsageTrackingService);
  protected readonly page = inject(PageRef);

  /**
   * Starts with the input and can be overwritten on the page. The input itself keeps the status
   * with which the page was opened, and `byLabel` relies on that.
   */
  protected readonly chosenStatus = linkedSignal(() => this.status());
  protected readonly stores = new ManualStores(() => ({
    manualId: this.manual().id,
    by: this.by(),
    byId: this.byObject()?.id,
    status: this.chosenStatus(),
  }));
  /**
   * A failure is not reported; without figures the counters show those of the manual.
   */
  private readonly figures = new LatestLoad(
    () => (this.by() === 'Group' ? this.countGroup() : this.countPerson()),
    { onFailure: () => undefined },
  );

  /** It stays when a status is chosen on the page. */
  protected readonly byLabel = computed(
    () => HEADINGS[this.by() ?? 'All'] ?? HEADINGS[this.status() ?? 'All'],
  );
  /** The manual's own figures stand in until those of the group or the person are there. */
  protected readonly counters = computed(() => (this.figures.value() ?? this.manual()).for_details);
  /**
   * `??` lets a total of 0 stand, so an empty group does not show the manual's number of stores.
   */
  protected readonly totalStores = computed(
    () => this.figures.value()?.total_stores ?? this.manual().totalStores,
  );

  ionViewWillEnter(): void {
    this.tracking.screen('Acessou a listagem de lojas do manual');
    // Also on the return from a store, whose evaluation may have moved it.
    this.stores.reload();
    // With a status chosen there are no counters to choose from, so the requests are spared. The
    // check of `byObject` also covers the assertion in `countGroup`.
    if (this.byObject() && !this.chosenStatus()) void this.figures.reload();
  }

  protected setStatus(code: ManualStoreStatusCode): void {
    // Comes before the submit, because the query of `stores` reads this signal.
    this.chosenStatus.set(code);
    this.stores.search.submit();
  }

  protected goToInternalPage(store: ManualStoreRow): void {
    void this.actions.goToInternalPage(this.manual(), store, this.chosenStatus());
  }

  private async countGroup(): Promise<ManualGroupCounters> {
    return (await this.manuals.getDataByGroup(this.manual().id, this.byObject()!.id)).data;
  }

  /** The server adds up no person's stores, but its lists of them tell how many they have. */
  private async countPerson(): Promise<ManualGroupCounters> {
    // The counts run side by side, and one that fails makes the whole load fail. `Promise.all`
    // keeps the order of `COUNTED_STATUSES`, so each index below meets its own count.
    const counts = await Promise.all(COUNTED_STATUSES.map(({ code }) => this.stores.count(code)));
    // The lists tell no number of comments, hence the 0.
    const counters = COUNTED_STATUSES.map(
      ({ counter }, index) => [counter, { number: counts[index], comments: 0 }] as const,
    );
    return {
      total_stores: counts.reduce((sum, count) => sum + count, 0),
      for_details: Object.fromEntries(counters) as StoreCounters,
    };
  }
}
