/*
 * Shows one announcement's results, with a card for the whole, a tab for each kind of grouping and
 * the panels below. The state lives in an AnnouncementResults that the component provides for
 * itself, so each page instance has its own. On initialisation the page hands over the
 * announcement and starts the results; each time the view is entered it reloads the summary. Tabs,
 * slides, search and the selected person's card read from that shared object.
 */
import { Component, computed, inject, input, type OnInit, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { AnnouncementCardComponent } from '@/components/announcements/announcement-card/announcement-card.component';
import { CustomTabComponent } from '@/components/custom-tab/custom-tab.component';
import { SlideDirective } from '@/components/slides/slide.directive';
import { SlidesComponent } from '@/components/slides/slides.component';
import { SearchToggleComponent } from '@/components/search-toggle/search-toggle.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { SortIcon } from '@/icons/icons/sort.icon';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import type { ShownAnnouncement } from '@/interfaces/announcements/announcement';
import type { ResultsTab } from '@/interfaces/announcements/announcement-results';
import { CustomTab } from '@/interfaces/custom-tab';
import { Lifetime } from '@/util/lifetime/lifetime';
import { onBackButton } from '@/util/navigation/back-button';
import { PageRef } from '@/util/navigation/page-ref';
import { PlatformService } from '@/util/platform/platform.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { AnnouncementResults } from './announcement-results';
import { AnnouncementEmployeeSelectedCardComponent } from './cards/announcement-employee-selected-card.component';
import { ResultOperations } from './result-operations';
import { ResultsPanel } from './results-panel/results-panel';
import { ResultsSearch } from './results-search/results-search';

/**
 * The order here is the order of the tabs on the page, whatever the order of the types in the
 * results.
 */
const TABS: readonly CustomTab<ResultsTab>[] = [
  new CustomTab('commercial', 'common.commercial'),
  new CustomTab('group', 'common.group'),
  new CustomTab('vm', 'common.vm'),
  new CustomTab('store', 'common.stores'),
];
const DRAWINGS: Readonly<Record<ResultsTab, string>> = {
  commercial: 'Iconly/Light/24/geo-location',
  group: 'Iconly/Light/24/User-two-users',
  vm: 'Iconly/Light/24/Basic-pelomar',
  store: 'Iconly/Light/24/Build-store',
};

/** Milliseconds in which a phone's search bar opens. */
const BEFORE_FOCUS = 200;

/** Who has opened and who has read an announcement, by group, by person and by store. */
@Component({
  selector: 'page-announcements-listing-adm-detail',
  imports: [
    AnnouncementCardComponent,
    AnnouncementEmployeeSelectedCardComponent,
    CustomTabComponent,
    IonContent,
    PMIcon,
    ResultsPanel,
    ResultsSearch,
    SearchToggleComponent,
    SlideDirective,
    SlidesComponent,
    SortIcon,
    TitleBarComponent,
    TranslatePipe,
  ],
  providers: [AnnouncementResults],
  templateUrl: './announcements-listing-adm-detail.page.html',
  styleUrl: './announcements-listing-adm-detail.page.scss',
})
export class AnnouncementsListingAdmDetailPage implements OnInit {
  /**
   * A required input cannot be read in the constructor or in a field initialiser, which is why the
   * results receive it in ngOnInit.
   */
  readonly announcement = input.required<ShownAnnouncement>();

  private readonly tracking = inject(UsageTrackingService);
  private readonly lifetime = new Lifetime();
  private readonly pageRef = inject(PageRef);
  /**
   * Has to be injected before the tabs below are built, since their filter reads its types at
   * once.
   */
  protected readonly results = inject(AnnouncementResults);
  protected readonly isWeb = inject(PlatformService).isWeb;

  private readonly searchBar = viewChild(ResultsSearch);

  readonly operations = new ResultOperations();
  protected readonly drawings = DRAWINGS;
  /**
   * Worked out once, when the page is created: types that change later would not alter the tabs.
   */
  protected readonly tabs = TABS.filter(({ value }) => this.results.types.includes(value));
  /**
   * The position counts within the results' own types, not within TABS, and is -1 if the current
   * grouping is not among them.
   */
  protected readonly slideIndex = computed(() =>
    this.results.types.findIndex((type) => type === this.results.grouping()),
  );

  constructor() {
    onBackButton(() => this.goBack());
  }

  ngOnInit(): void {
    // Comes before start, so that the results know their announcement by the time they begin.
    this.results.show(this.announcement());
    this.results.start();
  }

  /**
   * Ionic calls this on each entry, also on coming back to a page that was kept, while ngOnInit
   * runs once. The summary is therefore fresh again after a visit to another page.
   */
  ionViewWillEnter(): void {
    this.tracking.screen('Acessou as métricas do comunicado');
    this.results.summary.refreshAnnouncementData();
    this.results.summary.loadGroups();
  }

  /** On the desktop a person's card has a button that closes it, and the way back leaves the page. */
  protected goBack(): void {
    // On a phone with a person selected, the first step back closes the card and the second leaves
    // the page.
    if (!this.isWeb && this.results.selectedGroupCardData()) this.results.onCloseGroupCard();
    else void this.pageRef.close();
  }

  protected searchToggle(): void {
    this.results.showFilters.update((isOpen) => !isOpen);
    // The bar is looked up when the timer fires, not before, so one rendered in the meantime is
    // found. The timer also runs after a toggle that closes the search, and does nothing if there
    // is no bar.
    this.lifetime.after(BEFORE_FOCUS, () => this.searchBar()?.focus());
  }
}
