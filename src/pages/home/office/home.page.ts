/*
 * Drives head office's home: summaries of announcements, manuals, checklists and forms, each with
 * its ways to a list, a detail and a create page, and a bottom menu. The loading state and the
 * menu are run by a ClassicHome, which gets the summaries and a function that builds the menu. The
 * permissions and active modules of the session decide what is shown, and several methods ask the
 * session again before they navigate. Most handlers push a page and drop the promise; opening a
 * manual first fetches it.
 */
import { Component, computed, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FormStatusComponent } from '@/components/forms/form-status/form-status.component';
import { FormsEnum } from '@/Enums/forms.enum';
import { recordOf } from '@/http-service/record-of';
import type { Announcement } from '@/interfaces/announcements/announcement';
import type { ChecklistForm } from '@/interfaces/forms/checklist-form';
import type { Manual } from '@/interfaces/manuals/manual';
import { AuthService } from '@/providers/account/auth.service';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { receiveSubscription } from '@/providers/notifications/web-push';
import { SessionService } from '@/providers/session/session.service';
import { DestinationsService } from '@/util/destinations/destinations.service';
import { Action } from '@/util/failure/action';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { PlatformService } from '@/util/platform/platform.service';
import type { ChecklistRow } from '@/util/shipments/checklist-row';
import { seesReports } from '../classic/bottom-menu';
import { ClassicHome } from '../classic/classic-home';
import { HomeFrame } from '../classic/home-frame/home-frame';
import { SummaryCard } from '../classic/summary-card/summary-card';
import { SummaryRow } from '../classic/summary-row/summary-row';
import { officeSummaries } from './office-summaries';

/** The home of every role of head office: how far the stores are with what they were sent. */
@Component({
  selector: 'page-home',
  imports: [FormStatusComponent, HomeFrame, SummaryCard, SummaryRow, TranslatePipe],
  templateUrl: './home.page.html',
  host: { '[attr.aria-busy]': 'home.dataLoading()' },
})
export class HomePage {
  private readonly navigation = inject(NavigationService);
  private readonly destinations = inject(DestinationsService);
  private readonly sheets = inject(OptionSheetService);
  private readonly notice = inject(NoticeService);
  private readonly auth = inject(AuthService);
  private readonly manualsService = inject(ManualsService);
  /**
   * Held by the page, so that presses on different manuals all run through the same Action.
   */
  private readonly openingManual = new Action();

  protected readonly session = inject(SessionService);
  protected readonly isWeb = inject(PlatformService).isWeb;
  /**
   * This call injects services, so it has to stay in a field initializer or the constructor.
   */
  protected readonly summaries = officeSummaries();
  /**
   * Manuals go by their permission alone, the other three also need their module to be active. As
   * a computed value it follows the session's signals.
   */
  protected readonly shows = computed(() => ({
    announcements:
      this.session.moduleActive('announcements') && this.session.hasPermission('list_announcements'),
    manuals: this.session.hasPermission('list_manuals'),
    forms: this.session.moduleActive('form') && this.session.hasPermission('form_list'),
    checklists: this.session.moduleActive('checklist') && this.session.hasPermission('checklist_list'),
  }));
  /**
   * Stands below the summaries because field initializers run in order and the values are read at
   * once. The menu function runs later and may use what is set up after it.
   */
  protected readonly home: ClassicHome = new ClassicHome({
    name: 'HomePage',
    summaries: Object.values(this.summaries),
    // A function rather than a finished object, so each call takes the conditions as they are at
    // that moment. Reports and settings have no entry in `shows` and ask the session directly.
    menu: () => ({
      MANUALS: { when: this.shows().manuals, open: () => this.destinations.goToManualsListingPageFromMenu() },
      ANNOUNCEMENTS: {
        when: this.shows().announcements,
        open: () => this.destinations.goToAnnouncementsPage(),
      },
      FORMS: { when: this.shows().forms, open: () => this.destinations.goToFormsPage() },
      CHECKLISTS: { when: this.shows().checklists, open: () => this.destinations.goToChecklistPage() },
      REPORTS: { when: seesReports(this.session), open: () => this.openReports() },
      CONFIGS: {
        when: this.session.hasPermission('manage_evaluation_reasons'),
        open: () => this.openConfigs(),
      },
    }),
  });

  /**
   * Hands over the page itself, since the subscription is delivered through its setOneSignalId
   * method. Renaming that method would break the link.
   */
  constructor() {
    receiveSubscription(this);
  }

  /** The browser's push service calls this, also when the page is long gone. */
  setOneSignalId(id: string | null | undefined): void {
    // A failed registration is dropped on purpose of the empty handler: the user gets no message,
    // and there is no unhandled rejection.
    this.auth.updateRegId(id).catch(() => undefined);
  }

  /**
   * Without the permission a press does nothing, and no message explains it. The detail page is
   * shared with the store's home, which pushes it without `isAdm`.
   */
  protected goToAnnouncementPage(announcement: Announcement): void {
    if (!this.session.hasPermission('view_announcement')) return;
    void this.navigation.push('AnnouncementListingStoreDetailPage', { announcement, isAdm: true });
  }

  protected goToAnnouncementsListPage(status: 'PB' | 'FZ'): void {
    void this.navigation.push('AnnouncementsListingAdmPage', { status });
  }

  protected goToAnnouncementsCreatePage(): void {
    void this.navigation.push('AnnouncementsCreatePage');
  }

  /**
   * The row gives just the id. The whole manual is fetched before the page opens, because the
   * details page receives the record itself and not its id.
   */
  protected goToManualsPage({ id }: Manual): void {
    if (!this.session.hasPermission('list_manual_stores')) return;
    void this.openingManual.run(async () => {
      // The loading notice covers the request alone; the push comes after it, and doesn't happen
      // if the request fails.
      const manual = recordOf(await this.notice.whileLoading(() => this.manualsService.getManual(id)));
      await this.navigation.push('ManualsDetailsActivePage', { manual });
    });
  }

  /**
   * With the advanced filters the filter page opens instead of the list, and the status that was
   * pressed isn't passed on. Without them the list opens on that status.
   */
  protected goToManualsListPage(status: 'AT' | 'FZ'): void {
    if (this.session.hasPermission('advanced_filters')) void this.navigation.push('AdvancedFiltersPage');
    else void this.navigation.push('ManualsListingActivePage', { status });
  }

  protected goToManualsCreatePage(): void {
    void this.navigation.push('ManualsCreatePage');
  }

  protected goToFormPage(form: ChecklistForm): void {
    void this.navigation.push('FormAdmDetailsPage', { form });
  }

  protected goToFormListPage(): void {
    void this.navigation.push('FormAdmListingPage', { status: FormsEnum.ACTIVE });
  }

  protected goToFormCreatePage(): void {
    void this.navigation.push('FormCreatePage');
  }

  /**
   * The supplier stores page gets the row as the summary built it, not a freshly loaded checklist.
   * Without the permission the press has no effect.
   */
  protected goToCheklistPage(checklist: ChecklistRow): void {
    if (!this.session.hasPermission('checklist_list_stores')) return;
    void this.navigation.push('ChecklistListingSupplierStoresPage', { checklist });
  }

  protected goToCheklistListPage(status: 'AT' | 'FZ'): void {
    void this.navigation.push('ChecklistListingAdmPage', { status });
  }

  protected goToCheckListCreatePage(): void {
    void this.navigation.push('ChecklistCreatePage');
  }

  /**
   * Builds the options anew at each opening, so the permissions are those of that moment. The
   * first five reports depend on one permission each or, as the store report, on none; the photos
   * report and the download history carry no condition either.
   */
  private openReports(): Promise<unknown> {
    const { session, navigation, destinations } = this;
    return this.sheets.choose([
      {
        text: 'common.indicators_ranking',
        icon: 'stats-chart-outline',
        when: session.hasPermission('view_dashboard'),
        handler: () => navigation.push('DashReportPage'),
      },
      {
        text: 'common.download_photos',
        icon: 'images-outline',
        when: session.hasPermission('view_photo_report'),
        handler: () => destinations.goToReportsPagePhoto(),
      },
      {
        text: 'common.results_report',
        icon: 'bar-chart-outline',
        when: session.hasPermission('generate_end_report'),
        handler: () => destinations.goToReportsPageOptionManualReport(),
      },
      {
        text: 'common.progress_report',
        icon: 'trending-up-outline',
        when: session.hasPermission('evolution_report'),
        handler: () => destinations.goToEvolutionReportFilterModal(),
      },
      {
        text: 'common.store_report',
        icon: 'speedometer-outline',
        handler: () => navigation.push('ListingStoreDashPage'),
      },
      {
        text: 'photos_report.page_title',
        icon: 'image-outline',
        handler: () => navigation.push('PhotosReportPage'),
      },
      {
        text: 'history_download.download_history',
        icon: 'download-outline',
        // The download history is reached through the ClassicHome, which is read when the option
        // is pressed.
        handler: () => this.home.downloads.goToDownloadHistoryPage(),
      },
    ]);
  }

  /**
   * A sheet with a single option; the menu entry that leads here already asks for the permission
   * to manage evaluation reasons.
   */
  private openConfigs(): Promise<unknown> {
    return this.sheets.choose([
      {
        text: 'common.evaluation_reasons',
        icon: 'checkbox-outline',
        handler: () => this.navigation.push('EvaluationReasonsPage'),
      },
    ]);
  }
}
