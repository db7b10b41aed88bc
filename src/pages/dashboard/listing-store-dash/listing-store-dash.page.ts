/*
 * Lists engagement cards in four tabs and leads through them to the report of one store. The tab,
 * the selected card, the order and the searched text are signals, and getListStore reads them
 * whenever the paged list asks for a page. A change to one of them therefore shows only after
 * stores.restart(), and has to be set before that call. A click on a group or person moves to the
 * store tab narrowed to that card, and a click on a store opens its dashboard.
 */
import { afterRenderEffect, Component, computed, inject, signal, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { CustomTabComponent } from '@/components/custom-tab/custom-tab.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { SearchBoxComponent } from '@/components/search-box/search-box.component';
import { SearchToggleComponent } from '@/components/search-toggle/search-toggle.component';
import { SectionHeaderComponent } from '@/components/section-header/section-header.component';
import { SlideDirective } from '@/components/slides/slide.directive';
import { SlidesComponent } from '@/components/slides/slides.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { SortIcon } from '@/icons/icons/sort.icon';
import { CustomTab } from '@/interfaces/custom-tab';
import type { DashGrouping, DashStoresOrder } from '@/interfaces/dashboard/dash-responsible';
import type { ReportStore } from '@/interfaces/dashboard/report-store';
import { DashboardService } from '@/providers/dashboard/dashboard.service';
import { SessionService } from '@/providers/session/session.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { type Page, readPage } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';
import { PlatformService } from '@/util/platform/platform.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { DashGroupCardComponent } from './cards/dash-group-card.component';
import { DashStoreCardTaskComponent } from './cards/dash-store-card-task.component';
import { DashUserSelectedCardComponent } from './cards/dash-user-selected-card.component';
import { type EngagementCard, type GroupCard, type PersonCard, toCard } from './cards/engagement-card';

/** A card whose stores are listed, and the tab from which it comes. */
interface Selection {
  /**
   * The store tab is excluded because its cards are stores themselves and have no list below them.
   */
  readonly grouping: Exclude<DashGrouping, 'store'>;
  readonly card: GroupCard | PersonCard;
}

/** Head office's way to the report of a store: by its group, by those who look after it, or among all. */
@Component({
  selector: 'page-listing-store-dash',
  imports: [
    CustomTabComponent,
    DashGroupCardComponent,
    DashStoreCardTaskComponent,
    DashUserSelectedCardComponent,
    IonContent,
    ListStateComponent,
    SearchBoxComponent,
    SearchToggleComponent,
    SectionHeaderComponent,
    SlideDirective,
    SlidesComponent,
    SortIcon,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './listing-store-dash.page.html',
  styleUrl: './listing-store-dash.page.scss',
})
export class ListingStoreDashPage {
  private readonly dashboard = inject(DashboardService);
  private readonly navigation = inject(NavigationService);
  private readonly session = inject(SessionService);
  private readonly tracking = inject(UsageTrackingService);

  protected readonly tabs: readonly CustomTab<DashGrouping>[] = [
    new CustomTab('group', 'common.group'),
    new CustomTab('comercial', 'common.commercial'),
    new CustomTab('vm', 'common.vm'),
    new CustomTab('store', 'common.stores'),
  ];
  protected readonly grouping = signal<DashGrouping>('group');
  /**
   * Follows grouping, so that the slide moves along when a click on a card changes the tab in
   * code.
   */
  protected readonly slideIndex = computed(() =>
    this.tabs.findIndex(({ value }) => value === this.grouping()),
  );
  protected readonly selection = signal<Selection | null>(null);
  protected readonly showFilter = signal(false);
  private readonly orderBy = signal<DashStoresOrder>('-engagement');
  /** What was last searched for, and not what the box holds. */
  private readonly textFilter = signal('');

  protected readonly isWeb = inject(PlatformService).isWeb;
  protected readonly stores = new PagedList((page) => this.getListStore(page), {
    covers: (page) => page === 1,
  });
  /** How many there are without the search, or 0 where it began before that was known. */
  private readonly allStores = signal(0);
  /** " (40)" or, after a search, " (5/40)". */
  protected readonly count = computed(() => {
    // Undefined means that no total is known yet, which is not the same as 0: an empty list shows
    // " (0)".
    const total = this.stores.total();
    if (total === undefined) return '';
    // Falsy without a search, and also when allStores is 0, so 5 hits with an unknown whole show
    // as " (5)".
    const all = this.textFilter() && this.allStores();
    return all ? ` (${total}/${all})` : ` (${total})`;
  });

  private readonly searchBox = viewChild(SearchBoxComponent);

  constructor() {
    // The box is in the view only at times. The effect runs again when the query finds it, after
    // rendering, when there is an element to focus.
    afterRenderEffect(() => this.searchBox()?.focus());
  }

  /**
   * Ionic calls this each time the page is about to show, so the list is also loaded anew on the
   * way back from a store.
   */
  ionViewWillEnter(): void {
    this.tracking.screen('Acessou a listagem de lojas de relatório de loja');
    void this.stores.restart();
  }

  /**
   * Without a second argument the selection is dropped, so a plain change of tab lists everything
   * again. The signals are set first because search('') restarts the list, even when no text was
   * searched for. The chosen order stays as it is.
   */
  protected segmentChanged(grouping: DashGrouping, selection: Selection | null = null): void {
    this.grouping.set(grouping);
    this.selection.set(selection);
    this.showFilter.set(false);
    this.search('');
  }

  protected open(card: EngagementCard): void {
    // Compared with undefined and not tested for truth: a group with 0 stores must still open as a
    // group.
    if (card.storesCount === undefined) this.goToDashboardStore(card.user);
    else this.onClickGroupCard(card);
  }

  protected searchToggle(): void {
    // Both opening and closing the box end a search. If none was active, removeFilter does nothing
    // and the list is not loaded again.
    this.showFilter.update((isShown) => !isShown);
    this.removeFilter();
  }

  protected search(text: string): void {
    // The total is that of the full list only while no search is active. From 40 stores, a search
    // for "a" keeps 40, and going on to "ab" leaves it alone, where the total is by then that of
    // the hits for "a".
    if (!this.textFilter()) this.allStores.set(this.stores.total() ?? 0);
    this.textFilter.set(text);
    void this.stores.restart();
  }

  protected removeFilter(): void {
    if (this.textFilter()) this.search('');
  }

  protected async sort(): Promise<void> {
    const answer = await this.navigation.openDialog('DashboardSortModal', { sortBy: this.orderBy() });
    // A dialog closed without an answer, or with the order already in use, causes no new load.
    if (!answer || answer.sortBy === this.orderBy()) return;
    this.orderBy.set(answer.sortBy);
    void this.stores.restart();
  }

  protected goBack(): void {
    void this.navigation.setRoot('HomePage');
  }

  private onClickGroupCard(card: Selection['card']): void {
    // Read before segmentChanged sets the tab to store, since the selection has to remember where
    // the card came from. The check also narrows the type to the tabs that a selection allows.
    const grouping = this.grouping();
    if (grouping !== 'store') this.segmentChanged('store', { grouping, card });
  }

  private goToDashboardStore(storeResponsible: ReportStore): void {
    void this.navigation.push('DashboardPage', { storeResponsible });
  }

  private async getListStore(page: number): Promise<Page<EngagementCard>> {
    // A selection is sent under the name of its tab: the group with id 7 gives group: 7 and no
    // type. Without one, type names the tab whose cards are wanted, such as type: 'vm'.
    const selection = this.selection();
    const answer = await this.dashboard.getListStores({
      user: this.session.user()!,
      sort: this.orderBy(),
      filter: this.textFilter(),
      page,
      ...(selection ? { [selection.grouping]: selection.card.id } : { type: this.grouping() }),
    });
    return readPage(answer, toCard);
  }
}
