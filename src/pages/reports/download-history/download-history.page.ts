/*
 * Lists generated reports with search, filters and sorting. What the user is still choosing lives
 * in `statusOptions`, `typeOptions` and `textFilter`; what the list was really asked with lives in
 * `filters`. Changes to the question pass through `ask`, which merges them into `filters` and
 * loads from the first page, and `loadData` reads `filters` at each request. Keeping the two apart
 * lets a half-made choice on the desktop wait for the button without affecting paging or
 * refreshing.
 */
import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { AnnouncementHeaderWebCardComponent } from '@/components/announcements/announcement-header-web-card/announcement-header-web-card.component';
import type { HeaderColumn } from '@/components/announcements/announcement-header-web-card/header-column';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { CommonSearchBoxComponent } from '@/components/common-search-box/common-search-box.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { RefresherComponent } from '@/components/refresher/refresher.component';
import { ItemDownloadTableComponent } from '@/components/reports/item-download-table/item-download-table.component';
import { SelectFilterDownloadComponent } from '@/components/reports/select-filter-download/select-filter-download.component';
import { SearchToggleComponent } from '@/components/search-toggle/search-toggle.component';
import { SectionHeaderComponent } from '@/components/section-header/section-header.component';
import { TableComponent } from '@/components/table/table.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { ServerError } from '@/http-service/server-error';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import type { HistoryFilters, ReportData } from '@/interfaces/reports/report-data';
import { DestinationsService } from '@/util/destinations/destinations.service';
import { usePhoneFrame } from '@/util/lifetime/phone-frame.service';
import { onBackButton } from '@/util/navigation/back-button';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PageRef } from '@/util/navigation/page-ref';
import { type Page, readPage } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';
import { PlatformService } from '@/util/platform/platform.service';
import { DownloadHistoryService } from '@/util/reports/download-history.service';
import { selectedIds, STATUS_OPTIONS, TYPE_OPTIONS } from '@/util/reports/history-options';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { getHeaderReports } from './columns';

/** The files that the server has generated for the user: a table on the desktop, a growing list on a phone. */
@Component({
  selector: 'page-download-history',
  imports: [
    AnnouncementHeaderWebCardComponent,
    CommonEmptyListingComponent,
    CommonSearchBoxComponent,
    IonContent,
    ItemDownloadTableComponent,
    ListStateComponent,
    PMIcon,
    RefresherComponent,
    SearchToggleComponent,
    SectionHeaderComponent,
    SelectFilterDownloadComponent,
    TableComponent,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './download-history.page.html',
  styleUrl: './download-history.page.scss',
})
export class DownloadHistoryPage {
  /** The home that opened the page above itself; none when it stands in place of all pages. */
  readonly origin = input<'HomePage' | 'HomeStorePage'>();

  private readonly destinations = inject(DestinationsService);
  private readonly history = inject(DownloadHistoryService);
  private readonly navigation = inject(NavigationService);
  private readonly page = inject(PageRef);
  private readonly tracking = inject(UsageTrackingService);
  protected readonly isWeb = inject(PlatformService).isWeb;

  /**
   * Kept once for the page, because `selectedColumn` holds one of these very objects. Field
   * initializers run in order, so this must stand above `selectedColumn`, and that above
   * `filters`.
   */
  protected readonly headerDownload = getHeaderReports();
  /**
   * The `!` relies on `getHeaderReports` having a column with the value `created_at`; renaming it
   * there would break the page at its creation.
   */
  protected readonly selectedColumn = signal(
    this.headerDownload.find(({ value }) => value === 'created_at')!,
  );
  /** On the desktop they count once the filter button is pressed, on a phone at once. */
  protected readonly statusOptions = signal(STATUS_OPTIONS);
  protected readonly typeOptions = signal(TYPE_OPTIONS);
  protected readonly textFilter = signal('');
  /** The filter button was pressed. */
  protected readonly filterActive = signal(false);
  protected readonly searchBox = signal(false);

  /** What the list on screen was asked with. */
  private readonly filters = signal<HistoryFilters>({ sort: this.selectedColumn().sort() });
  /**
   * Judges by what was asked, not by what is being typed. The sort order does not count as a
   * filter, but a pressed filter button does, even with nothing chosen.
   */
  protected readonly hasFilter = computed(() => {
    const { status, type, search } = this.filters();
    return this.filterActive() || !!(status?.length || type?.length || search);
  });
  protected readonly reports = new PagedList((page) => this.loadData(page), {
    // All but the pages that scrolling asks for.
    covers: (page) => this.isWeb || page === 1,
    // Nothing to do here: the failure is read from `hasFailed` by `isUnavailable`.
    onFailure: () => undefined,
  });
  /** As they were while the list loads, so that nothing jumps and a search box keeps the focus. */
  protected readonly showHeaders = linkedSignal<boolean | null, boolean>({
    // Null stands for "still loading". Otherwise headers show when there are rows, or when a
    // filter explains why there are none and must remain removable.
    source: () => (this.reports.isLoading() ? null : this.reports.rows().length > 0 || this.hasFilter()),
    // While loading, the previous value holds. The first load has none and gives false; 5 rows
    // then give true, which survives the next reload. An empty answer without a filter gives false
    // again.
    computation: (isShown, before) => isShown ?? before?.value ?? false,
  });
  /** The desktop's rows have answered another question than the one that failed. */
  protected readonly isUnavailable = computed(
    () => this.reports.hasFailed() && (this.isWeb || !this.reports.rows().length),
  );

  constructor() {
    usePhoneFrame({ statusBar: 'blue' });
    onBackButton(() => this.goBack());
  }

  ionViewWillEnter(): void {
    this.tracking.screen('Acessou o histórico de downloads');
    // Reloads at every entry, with the filters and the sort order that were last asked.
    void this.reports.restart();
  }

  protected goBack(): void {
    // With an origin the home still lies beneath, and closing this page uncovers it. Without one
    // there is nothing to return to, so the home has to be opened.
    if (this.origin()) void this.page.close();
    else void this.destinations.goToHomePage();
  }

  /** The box opens with what the list is narrowed by, not with what was typed and left. */
  protected showSearch(): void {
    this.textFilter.set(this.filters().search ?? '');
    // A toggle: the same call also hides the box, without changing the question asked.
    this.searchBox.update((isShown) => !isShown);
  }

  protected search(search: string): void {
    this.textFilter.set(search);
    // Only the search is replaced; status, type and sort order stay as last asked.
    this.ask({ search });
  }

  protected cancelSearch(): void {
    this.searchBox.set(false);
    this.search('');
  }

  protected async openModalFilter(): Promise<void> {
    const answer = await this.navigation.openDialog('FiltersHistoryModal', {
      status: this.statusOptions(),
      type: this.typeOptions(),
    });
    // A dialog that was dismissed or not confirmed changes neither the options nor the list.
    if (!answer?.confirm) return;
    this.statusOptions.set(answer.status);
    this.typeOptions.set(answer.type);
    // Asks at once, and leaves the search out so that the one in force stays.
    this.ask(this.chosen());
  }

  protected filter(): void {
    this.filterActive.set(true);
    // Takes up everything chosen and typed since the last press in a single request.
    this.ask({ ...this.chosen(), search: this.textFilter() });
  }

  protected removeFilter(): void {
    this.statusOptions.set(STATUS_OPTIONS);
    this.typeOptions.set(TYPE_OPTIONS);
    this.textFilter.set('');
    this.filterActive.set(false);
    // The keys must be named with undefined. `ask` spreads the change over the old filters, so a
    // key left out would keep its old value, as the sort order does here on purpose.
    this.ask({ status: undefined, type: undefined, search: undefined });
  }

  protected sortColumn(column: HeaderColumn): void {
    this.selectedColumn.set(column);
    // Keeps search and filters but returns to the first page, since a new order changes what each
    // page holds.
    this.ask({ sort: column.sort() });
  }

  /** The desktop stays on its page. */
  protected readonly updateList = (): Promise<void> =>
    this.isWeb ? this.reports.showPage(this.reports.page()) : this.reports.restart();

  /**
   * Reduces the option lists to the ids of the selected ones, the form in which `filters` keeps
   * them.
   */
  private chosen(): Pick<HistoryFilters, 'status' | 'type'> {
    return { status: selectedIds(this.statusOptions()), type: selectedIds(this.typeOptions()) };
  }

  private ask(change: Partial<HistoryFilters>): void {
    // Must come before the load, because `loadData` reads the signal when it asks.
    this.filters.update((filters) => ({ ...filters, ...change }));
    // A page number from the old question may not exist in the new one, so both branches begin at
    // the first page: the desktop shows page 1, the phone starts its growing list over.
    void (this.isWeb ? this.reports.showPage(1) : this.reports.restart());
  }

  private async loadData(page: number): Promise<Page<ReportData>> {
    try {
      return readPage(await this.history.getHistoryDownload(this.filters(), page));
    } catch (error) {
      // Turned into an ordinary empty page, so the list shows as empty instead of failed. Any
      // other error is thrown on and reaches `hasFailed`.
      if (isEmptyHistory(error)) return { rows: [], total: 0, lastPage: 1 };
      throw error;
    }
  }
}

/** The server may also answer with a 404 where nothing is listed. */
function isEmptyHistory(error: unknown): boolean {
  // Errors of another kind or status are failures, whatever their body says.
  if (!(error instanceof ServerError) || error.status !== 404) return false;
  try {
    // The body decides: `{"data":[]}` means an empty history, while a 404 with rows, or with data
    // that has no length, does not.
    return JSON.parse(error.body).data.length === 0;
  } catch {
    // A body that is not JSON, or has no `data`, throws above. Such a 404 does not come from an
    // empty list and stays a failure.
    return false;
  }
}
