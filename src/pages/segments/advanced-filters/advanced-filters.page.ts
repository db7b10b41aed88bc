/*
 * Loads the progress of the segments and lets the user narrow it by text, pick a top segment and
 * go on to the manuals of a segment. The loaded tree and the typed text feed one computed list,
 * and the selected segment follows that list. Entering the page reloads the data and puts the
 * selection back on the first entry. A segment with children is selected, and one without leads to
 * its manuals, on a page that depends on whether the session is a store's.
 */
import { Component, computed, inject, linkedSignal, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { SearchBoxComponent } from '@/components/search-box/search-box.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { SegmentFilterNode } from '@/interfaces/segments/segment-filter-node';
import { SegmentationService } from '@/providers/segments/segmentation.service';
import { SessionService } from '@/providers/session/session.service';
import { DestinationsService } from '@/util/destinations/destinations.service';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { usePhoneFrame } from '@/util/lifetime/phone-frame.service';
import { onBackButton } from '@/util/navigation/back-button';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PlatformService } from '@/util/platform/platform.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { findSegments } from './find-segments';
import { SegmentationGroupComponent } from './segmentation-group/segmentation-group.component';

/** The way to the manuals of one segment, which shows how far each segment has come. */
@Component({
  selector: 'page-advanced-filters',
  imports: [
    IonContent,
    ListStateComponent,
    PMIcon,
    SearchBoxComponent,
    SegmentationGroupComponent,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './advanced-filters.page.html',
  styleUrl: './advanced-filters.page.scss',
})
export class AdvancedFiltersPage {
  private readonly segments = inject(SegmentationService);
  private readonly session = inject(SessionService);
  private readonly navigation = inject(NavigationService);
  private readonly destinations = inject(DestinationsService);
  private readonly tracking = inject(UsageTrackingService);

  protected readonly isWeb = inject(PlatformService).isWeb;
  protected readonly showSearchInput = signal(false);
  protected readonly textFilter = signal('');

  /**
   * Both lists are asked for at once and arrive together: when one request fails, neither is shown
   * from this load.
   */
  protected readonly progress = new LatestLoad(async () => {
    const [tree, untagged] = await Promise.all([
      this.segments.listSegmentationFilter(),
      this.segments.listSegmentationNot(),
    ]);
    return { tree, untagged: new SegmentFilterNode(untagged) };
  });
  /**
   * Runs again after each load and each change of the text, and builds new nodes each time. Before
   * the first load it works on an empty tree.
   */
  protected readonly segmentationList = computed(() =>
    findSegments(this.progress.value()?.tree ?? [], this.textFilter()),
  );
  /** Until the next visit it stays where the list still has it. */
  protected readonly level1Selected = linkedSignal<
    readonly SegmentFilterNode[],
    SegmentFilterNode | undefined
  >({
    source: this.segmentationList,
    // The nodes are new after each search, so the earlier one is found by id and not by reference.
    // With id 5 selected, a list of 3 and 5 gives the new node 5, a list of 3 alone gives 3, and
    // an empty list gives undefined.
    computation: (list, before) => list.find(({ id }) => id === before?.value?.id) ?? list.at(0),
  });

  constructor() {
    usePhoneFrame({ statusBar: 'blue' });
    onBackButton(() => this.goBack());
  }

  ionViewWillEnter(): void {
    this.tracking.screen('Acessou a página de filtros avançados');
    // The selection is set after the reload, since the linked signal alone would keep the segment
    // of the last visit.
    void this.progress.reload().then(() => this.level1Selected.set(this.segmentationList().at(0)));
  }

  /** A search whose box is hidden would leave segments missing without a sign. */
  protected toggleSearchInput(): void {
    this.showSearchInput.update((isShown) => !isShown);
    this.textFilter.set('');
  }

  protected selectSegment(node: SegmentFilterNode): void {
    // The same click serves both cases: only a node without children leaves the page.
    if (node.children.length) this.level1Selected.set(node);
    else this.goToManualList(node);
  }

  protected goToManualList({ id }: SegmentFilterNode): void {
    const params = { segmentation: id, page: 'AdvancedFiltersPage' } as const;
    // Both pages get the same parameters; only the kind of session decides between them.
    if (this.session.isStore()) void this.navigation.push('ManualsStoresViewListingPage', params);
    else void this.navigation.push('ManualsListingActivePage', params);
  }

  protected goBack(): void {
    void this.destinations.goBackToHomePage();
  }
}
