/*
 * Drives a store's home: summaries of announcements, manuals, forms and checklists, the ways from
 * them to lists and details, and a bottom menu. A ClassicHome gets the summaries, a function for
 * the menu and a callback for notifications. The menu's conditions come from a StoreMenu, to which
 * the page adds its own ways to manuals and reports. The handlers start a navigation and don't
 * wait for it.
 */
import { Component, computed, inject } from '@angular/core';
import { ReadingStatusComponent } from '@/components/announcements/reading-status/reading-status.component';
import { FormClosedComponent } from '@/components/forms/form-closed/form-closed.component';
import { FormStatusComponent } from '@/components/forms/form-status/form-status.component';
import { StatusChipComponent } from '@/components/status-chip/status-chip.component';
import { RolesEnum } from '@/Enums/roles.enum';
import type { Announcement } from '@/interfaces/announcements/announcement';
import type { ChecklistForm } from '@/interfaces/forms/checklist-form';
import type { Manual } from '@/interfaces/manuals/manual';
import type { ChecklistStore } from '@/interfaces/shipments/checklist-store';
import { SessionService } from '@/providers/session/session.service';
import { DestinationsService } from '@/util/destinations/destinations.service';
import { FormActionsService } from '@/util/forms/form-actions.service';
import { ManualOpenerService } from '@/util/manuals/manual-opener.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { PlatformService } from '@/util/platform/platform.service';
import { ClassicHome } from '../classic/classic-home';
import { HomeFrame } from '../classic/home-frame/home-frame';
import { SummaryCard } from '../classic/summary-card/summary-card';
import { SummaryRow } from '../classic/summary-row/summary-row';
import { StoreMenu } from '../store-menu';
import { TopTenNews } from '../top-ten-news';
import { storeSummaries } from './store-summaries';

/** Where a store lands: what it has to read, set up, answer and receive. */
@Component({
  selector: 'page-home-store',
  imports: [
    FormClosedComponent,
    FormStatusComponent,
    HomeFrame,
    ReadingStatusComponent,
    StatusChipComponent,
    SummaryCard,
    SummaryRow,
  ],
  templateUrl: './home-store.page.html',
  host: { '[attr.aria-busy]': 'home.dataLoading()' },
})
export class HomeStorePage {
  private readonly navigation = inject(NavigationService);
  private readonly destinations = inject(DestinationsService);
  private readonly sheets = inject(OptionSheetService);
  private readonly formActions = inject(FormActionsService);
  private readonly manualOpener = inject(ManualOpenerService);
  private readonly topTen = new TopTenNews();
  /**
   * Created in a field initializer because it injects services itself. It also has to stand above
   * `home`, whose menu function uses it.
   */
  private readonly menu = new StoreMenu();

  protected readonly session = inject(SessionService);
  protected readonly isWeb = inject(PlatformService).isWeb;
  /**
   * Injects too, and has to be set before `home` reads its values.
   */
  protected readonly summaries = storeSummaries();
  /**
   * The shared conditions plus the one for manuals, which here is the permission to list them. The
   * menu entry for manuals uses another condition, the active module, so a change to one doesn't
   * carry over to the other.
   */
  protected readonly shows = computed(() => ({
    ...this.menu.shows(),
    manuals: this.session.hasPermission('list_manuals'),
  }));
  /**
   * The summaries are read at once, while the menu and the notifications reach the page through
   * functions that run later. That is why `openReports` can in turn refer to `home`.
   */
  protected readonly home: ClassicHome = new ClassicHome({
    name: 'HomeStorePage',
    summaries: Object.values(this.summaries),
    // Each call asks the StoreMenu again, so the entries follow the session.
    menu: () =>
      this.menu.destinations({
        openManuals: () => this.destinations.goToManualsListingPageFromMenu(),
        openReports: () => this.openReports(),
      }),
    // The home passes on the notifications it has; what becomes of them is left to the TopTenNews
    // instance of this page.
    onNotifications: (notifications) => this.topTen.announce(notifications),
  });

  protected goToAnnouncementPage(announcement: Announcement): void {
    void this.navigation.push('AnnouncementListingStoreDetailPage', { announcement });
  }

  /**
   * Without a status the second argument is undefined, so the list opens without parameters; with
   * "FZ" it gets an object that holds this status.
   */
  protected goToAnnouncementsListPage(status?: 'PB' | 'FZ'): void {
    void this.navigation.push('AnnouncementsListingStorePage', status && { status });
  }

  /**
   * The store's own status of the manual goes along as a second argument. A manual without
   * `spaces_stores` gives undefined instead of an error.
   */
  protected goToManualsPage(manual: Manual): void {
    void this.manualOpener.goToManualsPage(manual, manual.spaces_stores?.do.status);
  }

  /**
   * Follows head office's rule: the advanced filters take the place of the list and get no status.
   * Otherwise the store's own listing page opens on the status.
   */
  protected goToManualsListPage(status: 'AT' | 'FZ'): void {
    if (this.session.hasPermission('advanced_filters')) void this.navigation.push('AdvancedFiltersPage');
    else void this.navigation.push('ManualsStoresViewListingPage', { status });
  }

  /**
   * Leads to answering the form, through the shared form actions, where head office opens a
   * details page.
   */
  protected goToFormPage(form: ChecklistForm): void {
    this.formActions.goToAnswerChecklist(form);
  }

  protected goToFormListPage(): void {
    void this.navigation.push('FormStoreListingPage');
  }

  protected goToFormCreatePage(): void {
    void this.navigation.push('FormCreatePage');
  }

  /**
   * Hands the whole checklist to the detail page, so that page starts from the data of the
   * summary.
   */
  protected goToCheklistPage(checklist: ChecklistStore): void {
    void this.navigation.push('ChecklistListingStoreDetailPage', { checklist });
  }

  protected goToCheklistListPage(status: 'AT' | 'FZ'): void {
    void this.navigation.push('ChecklistListingStorePage', { status });
  }

  /**
   * Two options come from the StoreMenu, the third is the page's own. The sheet is put together at
   * each opening, so the conditions are current.
   */
  private openReports(): Promise<unknown> {
    return this.sheets.choose([
      this.menu.indicatorsOption(),
      this.menu.storeReportOption(),
      {
        text: 'history_download.download_history',
        icon: 'download-outline',
        when: this.session.user()?.roles !== RolesEnum.LOJA,
        // Offered to roles other than LOJA. It runs after the page is set up, when `home` exists.
        handler: () => this.home.downloads.goToDownloadHistoryPage(),
      },
    ]);
  }
}
