/*
 * Shows head office a paged list of manuals, one tab at a time. The tab, the search text, the
 * recurrence flag and the segment are read when a page is fetched, so a handler that changes one
 * of them also has to start the list again. Each handler sets its signal first and then submits
 * the search, which was given the list's restart as its callback; the list in turn asks getManuals
 * for its pages. Entering the page either renews the rows at hand or submits the search afresh.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { CustomTabComponent } from '@/components/custom-tab/custom-tab.component';
import { FabComponent } from '@/components/fab/fab.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { PausedSearchDirective } from '@/components/search-box/paused-search.directive';
import { SearchBoxComponent } from '@/components/search-box/search-box.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { CustomTab } from '@/interfaces/custom-tab';
import type { Manual, ManualList } from '@/interfaces/manuals/manual';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { SessionService } from '@/providers/session/session.service';
import { ManualUtils } from '@/util/manuals/manual-utils';
import { onBackButton } from '@/util/navigation/back-button';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PageRef } from '@/util/navigation/page-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { type Page, readPage } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';
import { PlatformService } from '@/util/platform/platform.service';
import { PausedSearch } from '@/util/search/paused-search';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { ListSummary } from './list-summary/list-summary';
import { ManualOptions } from './manual-options';
import { OfficeCard } from './office-card/office-card';

/**
 * The tabs appear in this order. `as const` keeps the codes as literals, so Tab below is the union
 * of exactly these codes and grows with an entry added here.
 */
const TABS = [
  { code: 'AT', title: 'common.active' },
  { code: 'FZ', title: 'common.expired' },
  { code: 'RS', title: 'common.drafts' },
] as const;

type Tab = (typeof TABS)[number]['code'];

/** The company's manuals as head office follows them: the active ones, the ended ones and the drafts. */
@Component({
  selector: 'page-manuals-listing-active',
  imports: [
    CommonEmptyListingComponent,
    CustomTabComponent,
    FabComponent,
    IonContent,
    ListStateComponent,
    ListSummary,
    NgTemplateOutlet,
    OfficeCard,
    PausedSearchDirective,
    SearchBoxComponent,
    TitleBarComponent,
    TranslatePipe,
  ],
  providers: [ManualOptions],
  templateUrl: './manuals-listing-active.page.html',
  styleUrl: './manuals-listing-active.page.scss',
})
export class ManualsListingActivePage {
  /** The tab to open. */
  readonly status = input<Manual['status']['code'] | null>();
  /** The id of the segment to which the list keeps. */
  readonly segmentation = input<number | string | null>();
  /** Names the opener. With any, the way back leads there and not to the home. */
  readonly page = input<string | null>();
  /** A notification passes it; the list is the same. */
  readonly isNotification = input(false);

  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly pageRef = inject(PageRef);
  private readonly service = inject(ManualsService);
  private readonly tracking = inject(UsageTrackingService);
  private readonly translate = inject(TranslateService);
  protected readonly session = inject(SessionService);
  protected readonly isWeb = inject(PlatformService).isWeb;

  /**
   * Follows the status input, yet statusChanged can override it until that input changes again. A
   * code that is no tab, null or undefined falls back to 'AT': a status of 'RP' finds nothing in
   * TABS and opens the active manuals.
   */
  protected readonly tab = linkedSignal(() => TABS.find(({ code }) => code === this.status())?.code ?? 'AT');
  protected readonly showRecurrenceFirst = signal(false);
  /**
   * The callback looks up `manuals` only when it runs, which is why the search can be declared
   * before the list that it restarts.
   */
  protected readonly search = new PausedSearch(() => this.manuals.restart());
  protected readonly manuals = new PagedList((page) => this.getManuals(page), {
    covers: () => true,
    // getManuals catches nothing, so a rejected request reaches the list, and the user hears of it
    // through this notice.
    onFailure: () => this.notice.feedbackByKey('common.oops', 'common.manual_load_error', 'error'),
  });

  /**
   * The drafts tab is there only for those who may create or edit manuals. The answer at hand
   * belongs to the open tab, so only that one gets a total: with 12 expired manuals and 'FZ' open,
   * the counts are 0, 12 and 0. While a load runs or after it has failed the total is 0 as well,
   * or the number of the tab just left would stand on the new one.
   */
  protected readonly tabs = computed(() => {
    const writes = this.session.hasPermission('create_manual') || this.session.hasPermission('edit_manual');
    const { manuals } = this;
    const total = manuals.isLoading() || manuals.hasFailed() ? 0 : manuals.answer()?.meta.total;
    return TABS.filter(({ code }) => writes || code !== 'RS').map(
      ({ code, title }) => new CustomTab(code, title, code === this.tab() ? total : 0),
    );
  });

  constructor() {
    onBackButton(() => this.goBack());
  }

  /**
   * Ionic calls this on each entry, also on the return from a page pushed above this one. An empty
   * list or a search that has not settled goes through submit instead of a renewal.
   */
  ionViewWillEnter(): void {
    this.tracking.screen('Acessou a listagem de manual');
    // A return finds the rows as they were, with what has changed meanwhile.
    if (this.manuals.rows().length && this.search.isSettled()) void this.manuals.renew();
    else this.search.submit();
  }

  /**
   * The tab must be set before the submit, because getManuals reads it when the request is made;
   * the other way round, the rows of the old tab could be fetched.
   */
  protected statusChanged(tab: Tab): void {
    this.tab.set(tab);
    this.search.submit();
  }

  protected orderRecurrence(): void {
    this.showRecurrenceFirst.update((shows) => !shows);
    this.search.submit();
  }

  protected createManual(): void {
    void this.navigation.push('ManualsCreatePage');
  }

  protected goBack(): void {
    void (this.page() ? this.pageRef.close() : this.navigation.setRoot('HomePage'));
  }

  /**
   * The arguments go by position, and the fourth is sent empty each time. With 'FZ' open, page 2
   * and the text 'door', the call is getManuals('FZ', 2, 'door', '', false, segmentation).
   */
  private async getManuals(page: number): Promise<Page<Manual, ManualList>> {
    const answer = await this.service.getManuals(
      this.tab(),
      page,
      this.search.text(),
      '',
      this.showRecurrenceFirst(),
      this.segmentation(),
    );
    // The mapper is handed over with the answer, so rows reach the cards already prepared by
    // mapPeriodManual, which needs the translations.
    return readPage(answer, (manual) => ManualUtils.mapPeriodManual(manual, this.translate));
  }
}
