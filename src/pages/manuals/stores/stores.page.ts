/*
 * Lists the stores of one manual and reloads them each time the page is entered. Two ways of
 * loading fill the same `stores` list: `restart` asks page by page for one status, while
 * `getCombinateStores` asks for the first page of several statuses at once and joins the answers.
 * `combined` tells which way is in force, and its array identity lets late answers of an abandoned
 * load be dropped. Searching and pulling down go through `restart`, so they end the combined way
 * until the next visit.
 */
import { Component, computed, inject, input, signal, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TitleCasePipe } from '@angular/common';
import { TranslatePipe } from '@ngx-translate/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { RefresherComponent } from '@/components/refresher/refresher.component';
import { PausedSearchDirective } from '@/components/search-box/paused-search.directive';
import { SearchBoxComponent } from '@/components/search-box/search-box.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import type { Manual } from '@/interfaces/manuals/manual';
import type { ManualStoreRow } from '@/interfaces/manuals/manual-follow-up';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { FailureService } from '@/util/failure/failure.service';
import { watchShown } from '@/util/lifetime/while-shown';
import { ManualActionsService } from '@/util/manuals/manual-actions.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PageRef } from '@/util/navigation/page-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { type Page, readPage } from '@/util/paged-list/page';
import { SettlingList } from '@/util/paged-list/settling-list';
import { PlatformService } from '@/util/platform/platform.service';
import { PausedSearch } from '@/util/search/paused-search';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { StoreCard } from './store-card/store-card';

type Statuses = string | readonly string[] | null | undefined;

/** The stores of a manual in one status, as the counters on the cards of the older lists open them. */
@Component({
  selector: 'page-stores',
  imports: [
    CommonEmptyListingComponent,
    IonContent,
    ListStateComponent,
    PausedSearchDirective,
    RefresherComponent,
    SearchBoxComponent,
    StoreCard,
    TitleBarComponent,
    TitleCasePipe,
    TranslatePipe,
  ],
  templateUrl: './stores.page.html',
  styles: '.pm-grid { --column: 420px; align-items: start; gap: var(--pm-space-3) }',
})
export class StoresPage {
  readonly manual = input.required<Manual>();
  /** What the pressed counter counts. */
  readonly statusSpacesStores = input<Statuses>();
  /** With these, each visit begins with the first stores of every one of them. */
  readonly arrayStatus = input<readonly string[] | null>();

  private readonly actions = inject(ManualActionsService);
  private readonly failure = inject(FailureService);
  private readonly manuals = inject(ManualsService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly tracking = inject(UsageTrackingService);
  protected readonly page = inject(PageRef);
  protected readonly isWeb = inject(PlatformService).isWeb;

  private readonly searchBox = viewChild(SearchBoxComponent);
  private readonly isShown = watchShown();
  /** The answers so far of the statuses that are being combined; null once another load has begun. */
  private readonly combined = signal<readonly Page<ManualStoreRow>[] | null>(null);
  /**
   * Turns true with the first search and never goes back while this page instance lives.
   */
  private hasSearched = false;

  protected readonly storeSearch = new PausedSearch(() => this.search());
  /**
   * Without `arrayStatus` the rows come from here. The status input is read at each request, so a
   * page asked for later uses its value at that time.
   */
  protected readonly stores = new SettlingList((page) => this.getStores(this.statusSpacesStores(), page), {
    endNotice: 'common.showing_all',
    // Passed as a function because `hasSearched` is still false when the list is built.
    coversFirstPage: () => this.hasSearched,
    onFailure: (error) => this.leaveWithError(error),
  });
  /** The id of the one store whose people are shown. */
  protected readonly expanded = signal<number | null>(null);
  /** A list that was pulled down has a spinner of its own. */
  protected readonly refreshing = signal(false);
  /**
   * True only between the start of a combined load and its first answer. `combined` is null
   * outside such a load, which gives undefined here, and holds at least one page after the first
   * answer, even when that page has no rows.
   */
  protected readonly awaitsCombined = computed(() => this.combined()?.length === 0);

  ionViewWillEnter(): void {
    this.tracking.screen('Acessou a listagem de lojas do manual');
    const statuses = this.arrayStatus();
    // An empty array counts like none: both lead to the paged list of `statusSpacesStores`.
    void (statuses?.length ? this.getCombinateStores(statuses) : this.restart());
  }

  protected readonly refreshStores = async (): Promise<void> => {
    this.refreshing.set(true);
    // `refreshing` stays set until the restarted list settles, so the list's loading state can be
    // told apart from a pull.
    await this.restart({ isPulled: true });
    this.refreshing.set(false);
  };

  protected expandItem({ id }: ManualStoreRow): void {
    // At most one store is open. With 7 open, pressing 7 gives null and closes it; pressing 9
    // gives 9, which closes 7 in the same step.
    this.expanded.update((open) => (open === id ? null : id));
  }

  protected goToInternalPage(store: ManualStoreRow): void {
    void this.actions.goToInternalPage(this.manual(), store, this.statusSpacesStores());
  }

  private async search(): Promise<void> {
    // Must be set before `restart`, because the list may ask `coversFirstPage` as soon as it
    // starts.
    this.hasSearched = true;
    await this.restart();
    // The box was out of sight meanwhile. A phone's keyboard would cover what is found.
    if (this.isWeb) this.searchBox()?.focus();
  }

  private restart(options?: { isPulled: boolean }): Promise<void> {
    // Null matches no array, so answers of a combined load still under way are refused by `join`
    // and cannot overwrite the paged rows.
    this.combined.set(null);
    this.storeSearch.settle();
    return this.stores.restart(options);
  }

  /** All at once; each answer joins the rows as it arrives. */
  private async getCombinateStores(statuses: readonly string[]): Promise<void> {
    let pages: readonly Page<ManualStoreRow>[] = [];
    // `pages` and the signal must hold the very same array: `join` compares them by identity.
    // Every load begins with a new empty array, so two loads never pass for one another.
    this.combined.set(pages);
    this.storeSearch.settle();
    this.stores.list.clear();
    const join = (page: Page<ManualStoreRow>) => {
      // Another load has replaced or cleared the array since, and this answer belongs to the old
      // one.
      if (this.combined() !== pages) return;
      // Both are replaced together, or the next answer would be taken for a late one.
      this.combined.set((pages = [...pages, page]));
      const rows = pages.flatMap((held) => held.rows);
      // Everything held is presented as one complete page. Answers of 3 and then 5 rows give a
      // total and page size of 3, then of 8. With no rows the total is 0 and the page size 1, so
      // the size is never zero. Rows stand in the order in which the answers arrived, not in that
      // of the statuses.
      this.stores.list.startWith(rows, { total: rows.length, perPage: rows.length || 1 });
    };
    // Each request handles its own failure, so one failing status does not keep the others from
    // joining.
    await Promise.all(
      statuses.map((status) => this.getStores(status, 1).then(join, (error) => this.leaveWithError(error))),
    );
  }

  private async getStores(status: Statuses, page: number): Promise<Page<ManualStoreRow>> {
    // An undefined status is sent as null. The search text is read at the moment of the request,
    // which is why both ways of loading settle the search first.
    return readPage(
      await this.manuals.getStores(this.manual().id, status ?? null, page, this.storeSearch.text()),
    );
  }

  private async leaveWithError(error: unknown): Promise<void> {
    // An error that arrives after the user has left is dropped, so it cannot pull them away from
    // where they are now.
    if (!this.isShown()) return;
    // The notice waits until the way back to the root is finished.
    await this.failure.report(
      error,
      () => void this.navigation.backToRoot().then(() => this.notice.showError()),
    );
  }
}
