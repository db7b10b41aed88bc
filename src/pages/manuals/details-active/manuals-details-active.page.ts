/*
 * Shows one manual in follow-up, starting from the record its opener passed in and replacing it
 * with the server's once that arrives. Each time the page is entered, the record, the visible list
 * and the gallery are requested side by side. Pages opened from here receive the newest record
 * held, while the lists need only the id, which stays the same. Whether the gallery can be seen
 * also decides which tab is chosen at first.
 */
import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { CustomTabComponent } from '@/components/custom-tab/custom-tab.component';
import { GallerySectionComponent } from '@/components/gallery/gallery-section/gallery-section.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { ManualHeadComponent } from '@/components/manuals/manual-head/manual-head.component';
import { StoreCountersComponent } from '@/components/manuals/store-counters/store-counters.component';
import { StoreTableComponent } from '@/components/manuals/store-table/store-table.component';
import { PausedSearchDirective } from '@/components/search-box/paused-search.directive';
import { SearchBoxComponent } from '@/components/search-box/search-box.component';
import { SectionHeaderComponent } from '@/components/section-header/section-header.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { recordOf } from '@/http-service/record-of';
import type { Manual } from '@/interfaces/manuals/manual';
import type { ManualStoreRow } from '@/interfaces/manuals/manual-follow-up';
import { CountedPipe } from '@/pipes/counted.pipe';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { dayjs } from '@/util/dates/dates';
import { FailureService } from '@/util/failure/failure.service';
import { ManualGallery, type ManualSection } from '@/util/gallery/manual-gallery';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { Lifetime } from '@/util/lifetime/lifetime';
import { ManualActionsService } from '@/util/manuals/manual-actions.service';
import { onBackButton } from '@/util/navigation/back-button';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PageRef } from '@/util/navigation/page-ref';
import type { PageParams } from '@/util/navigation/page-types';
import { PlatformService } from '@/util/platform/platform.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { FollowUpLists } from './follow-up-lists';
import { FollowUpSummary } from './follow-up-summary/follow-up-summary';
import { ProgressRows } from './progress-rows/progress-rows';
import { timeLeft } from './time-left';

/** Milliseconds from a refresh that has found the session gone to the sign-in. */
const FAILURE_PAUSE = 1000;

/** Head office follows one manual: how many stores are in each status, who is how far, and its five-star gallery. */
@Component({
  selector: 'page-manuals-details-active',
  imports: [
    CommonEmptyListingComponent,
    CountedPipe,
    CustomTabComponent,
    FollowUpSummary,
    GallerySectionComponent,
    IonContent,
    ListStateComponent,
    ManualHeadComponent,
    PausedSearchDirective,
    ProgressRows,
    SearchBoxComponent,
    SectionHeaderComponent,
    StoreCountersComponent,
    StoreTableComponent,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './manuals-details-active.page.html',
  // A list that is loading or short would pull the tabs and the search box away from under the finger.
  styles: '.list { min-height: 70dvh }',
})
export class ManualsDetailsActivePage {
  readonly manual = input.required<Manual>();
  readonly sectionFilter = input<ManualSection>();
  /** The way back leads to the opener, and not to the list of manuals. */
  readonly forcePop = input(false);

  private readonly actions = inject(ManualActionsService);
  private readonly failure = inject(FailureService);
  private readonly manuals = inject(ManualsService);
  private readonly navigation = inject(NavigationService);
  private readonly page = inject(PageRef);
  private readonly tracking = inject(UsageTrackingService);
  private readonly translate = inject(TranslateService);
  private readonly lifetime = new Lifetime();
  protected readonly isWeb = inject(PlatformService).isWeb;

  /**
   * The opener's record stays on show until the first answer, so the page never starts out empty.
   * A failure is reported only after the pause.
   */
  protected readonly refreshed = new LatestLoad(() => this.refreshManualData(), {
    onFailure: (error) =>
      this.lifetime.after(FAILURE_PAUSE, () => void this.failure.report(error, () => undefined)),
  });
  /** The opener's record until the server's has come. */
  protected readonly held = computed(() => this.refreshed.value() ?? this.manual());
  /**
   * The id is passed as a function because a required input cannot be read while the class is
   * being constructed; Angular throws if it is.
   */
  protected readonly lists = new FollowUpLists(() => this.manual().id);
  /**
   * Receives the signal itself and not its value, so the gallery can see the refreshed record as
   * well.
   */
  protected readonly gallery = new ManualGallery(this.held, { isStore: false });

  /**
   * Judged by the start date in the opener's record. The clock is not a signal, so time passing
   * does not trigger a new computation; a new manual does.
   */
  private readonly isFuture = computed(() => dayjs().isBefore(this.manual().dtStart));
  /**
   * Takes both the right to see galleries and a manual that has started.
   */
  protected readonly hasGallery = computed(() => this.actions.seesGallery() && !this.isFuture());
  /**
   * The tab can be changed by hand, but returns to this default when the gallery's availability or
   * the requested section changes. If 'gallery' is requested for a manual that has not started,
   * hasGallery() is false and the result is 'manual'.
   */
  protected readonly filterType = linkedSignal(() => (this.hasGallery() && this.sectionFilter()) || 'manual');

  constructor() {
    onBackButton(() => this.goBack());
  }

  /**
   * Ionic calls this on each entry, also when a page above is closed, so changes made there show
   * up on return. None of the requests waits for another, and one that fails does not hold back
   * the rest.
   */
  ionViewWillEnter(): void {
    this.tracking.screen('Acessou o manual');
    void this.refreshed.reload();
    this.lists.reloadList();
    void this.gallery.getGallery();
    void this.gallery.showNewsInfoStar();
  }

  /**
   * The type leaves out `manual`, so callers cannot replace the held record with one of their own.
   */
  protected goToStores(choice: Omit<PageParams<'StoresActivePage'>, 'manual'>): void {
    void this.navigation.push('StoresActivePage', { manual: this.held(), ...choice });
  }

  protected goToInternalPage(store: ManualStoreRow): void {
    void this.actions.goToInternalPage(this.held(), store, 'NI');
  }

  /**
   * Without `forcePop` the list is opened with the status held now. If the manual changed status
   * since it was opened and the refresh has arrived, the user lands in the list where it now
   * belongs.
   */
  protected goBack(): void {
    if (this.forcePop()) void this.page.close();
    else void this.navigation.push('ManualsListingActivePage', { status: this.held().status.code });
  }

  /**
   * The remaining time is added to a copy of the answer. It is worked out once for each refresh
   * and does not count down in between.
   */
  private async refreshManualData(): Promise<Manual> {
    const manual = recordOf(await this.manuals.getManual(this.manual().id));
    return { ...manual, timeLeft: timeLeft(manual, this.translate) };
  }
}
