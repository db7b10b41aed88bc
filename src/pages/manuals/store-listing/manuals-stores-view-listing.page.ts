import { Component, computed, inject, input, type OnInit, signal, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { CountComponent } from '@/components/count/count.component';
import { CustomTabComponent } from '@/components/custom-tab/custom-tab.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { RefresherComponent } from '@/components/refresher/refresher.component';
import { PausedSearchDirective } from '@/components/search-box/paused-search.directive';
import { SearchBoxComponent } from '@/components/search-box/search-box.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { RolesEnum } from '@/Enums/roles.enum';
import { CustomTab } from '@/interfaces/custom-tab';
import type { Manual } from '@/interfaces/manuals/manual';
import { UserService } from '@/providers/account/user.service';
import { SessionService } from '@/providers/session/session.service';
import { SessionChecksService } from '@/util/account/session-checks.service';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { ManualActionsService } from '@/util/manuals/manual-actions.service';
import { onBackButton } from '@/util/navigation/back-button';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PageRef } from '@/util/navigation/page-ref';
import { PlatformService } from '@/util/platform/platform.service';
import { PausedSearch } from '@/util/search/paused-search';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { CardActions } from './card-actions';
import { DraftCard } from './draft-card/draft-card';
import { LISTING_TABS, type ListingTab } from './listing-tabs';
import { ManualCard } from './manual-card/manual-card';
import { ManualListing } from './manual-listing';

const DRAFT_ROLES = [RolesEnum.CRIADOR, RolesEnum.APROVADOR, RolesEnum.ADM, RolesEnum.SUPERADM];

/** The manuals through which a store works. Head office comes here only from a notice that names no manual. */
@Component({
  selector: 'page-manuals-stores-view-listing',
  imports: [
    CommonEmptyListingComponent,
    CountComponent,
    CustomTabComponent,
    DraftCard,
    IonContent,
    IonIcon,
    ListStateComponent,
    ManualCard,
    PausedSearchDirective,
    RefresherComponent,
    SearchBoxComponent,
    TitleBarComponent,
    TranslatePipe,
  ],
  providers: [CardActions],
  templateUrl: './manuals-stores-view-listing.page.html',
  styleUrl: './manuals-stores-view-listing.page.scss',
})
export class ManualsStoresViewListingPage implements OnInit {
  /** The tab to open. */
  readonly status = input<ListingTab | null>();
  /** The id of the segment to which the list keeps. */
  readonly segmentation = input<number | string | null>();
  /** Names the opener. With any, the way back leads there and not to the store's home. */
  readonly page = input<string | null>();

  private readonly actions = inject(ManualActionsService);
  private readonly checks = inject(SessionChecksService);
  private readonly navigation = inject(NavigationService);
  private readonly pageRef = inject(PageRef);
  private readonly session = inject(SessionService);
  private readonly tracking = inject(UsageTrackingService);
  private readonly users = inject(UserService);
  protected readonly isWeb = inject(PlatformService).isWeb;

  private readonly searchBox = viewChild(SearchBoxComponent);
  protected readonly byName = new PausedSearch(() => this.search());
  protected readonly listing = new ManualListing(() => this.segmentation() || null);
  protected readonly notifications = new LatestLoad(() => this.countUnread(), { onFailure: () => undefined });

  /** One for all cards: it is lifted while the instructions that were pressed last are unfolded. */
  protected readonly toggleMaskStyleOrientation = signal(true);
  protected readonly texts = computed(() => LISTING_TABS[this.listing.status()]);
  protected readonly tabs = computed(() => {
    const offered: ListingTab[] = this.session.hasRole(...DRAFT_ROLES) ? ['AT', 'FZ', 'RS'] : ['AT', 'FZ'];
    const { status, list } = this.listing;
    return offered.map(
      (tab) => new CustomTab(tab, LISTING_TABS[tab].title, tab === status() ? list.total() : 0),
    );
  });

  constructor() {
    onBackButton(() => this.goBack());
  }

  ngOnInit(): void {
    this.listing.status.set(this.status() || 'AT');
  }

  ionViewWillEnter(): void {
    void this.checks.reloadPermissions();
    this.tracking.screen('Acessou a listagem de manual');
  }

  /** Also on the return from the notification centre, which is why that needs no count of its own. */
  ionViewDidEnter(): void {
    void this.notifications.reload();
    void this.getManuals();
  }

  protected statusChanged(tab: ListingTab): Promise<void> {
    this.listing.status.set(tab);
    return this.getManuals();
  }

  private async search(): Promise<void> {
    this.listing.manualSearch.set(this.byName.text());
    await this.getManuals();
    // The box was out of sight meanwhile. A phone's keyboard would cover what is found.
    if (this.isWeb) this.searchBox()?.focus();
  }

  protected readonly refreshManuals = (): Promise<void> => {
    void this.checks.reloadPermissions();
    return this.getManuals({ isPulled: true });
  };

  protected async confirmDeleteManual(manual: Manual): Promise<void> {
    if (await this.actions.confirmDeleteManual(manual)) this.listing.list.remove(manual.id);
  }

  protected goToNotificationsPage(): void {
    void this.navigation.push('NotificationsPage');
  }

  protected goBack(): void {
    void (this.page() ? this.pageRef.close() : this.navigation.setRoot('HomeStorePage'));
  }

  /** Every load asks for what the box holds by then, so no search is left waiting. */
  private async getManuals(options?: { isPulled: boolean }): Promise<void> {
    this.byName.settle();
    const text = this.byName.text();
    this.listing.manualSearch.update((held) => (held === null && !text ? null : text));
    this.toggleMaskStyleOrientation.set(true);
    await this.listing.paging.restart(options);
  }

  private async countUnread(): Promise<number> {
    const { total, totalRead } = await this.users.getNotifications();
    return total - totalRead;
  }
}
