import { computed, inject, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { type FilterId, sameId } from '@/interfaces/filter-id';
import { ReportFiltersService } from '@/providers/reports/report-filters.service';
import { DestinationsService } from '@/util/destinations/destinations.service';
import { Action } from '@/util/failure/action';
import { FailureService } from '@/util/failure/failure.service';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { watchShown } from '@/util/lifetime/while-shown';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { NO_FILTERS, type PhotoReportFilters, photoReportRequest } from './photo-report-filters';
import { StoredReportService } from './stored-report.service';

/** The form of a photo report, which the phone's page and the desktop's fill in and send alike. */
export class PhotoReportForm {
  private readonly reports = inject(ReportFiltersService);
  private readonly storedReports = inject(StoredReportService);
  private readonly navigation = inject(NavigationService);
  private readonly destinations = inject(DestinationsService);
  private readonly notice = inject(NoticeService);
  private readonly failure = inject(FailureService);
  private readonly translate = inject(TranslateService);
  private readonly isShown = watchShown();

  private readonly stored = new LatestLoad(
    () => this.storedReports.getReportDataFormatted(this.hash() ?? ''),
    {
      onFailure: (error) =>
        this.failure.report(error, () => this.tell('photos_report.unable_retrieve_report')),
    },
  );
  /** Here no failure ends the session, not even a 401. */
  private readonly generating = new Action({
    onFailure: () => this.tell('photos_report.unable_generate_report'),
  });

  readonly filters = signal(NO_FILTERS);
  readonly generatingReport = this.generating.running;
  readonly isValid = computed(() => {
    const { manual, type, profile } = this.filters();
    return !!manual && !!type && !!profile && !this.generatingReport();
  });

  /** `hash` names a stored request to begin with. */
  constructor(private readonly hash: () => string | undefined) {}

  /** On each visit: the form is empty, or as the stored request has it. */
  async begin(): Promise<void> {
    this.filters.set(NO_FILTERS);
    if (this.hash() && (await this.notice.whileLoading(() => this.stored.restart())))
      this.filters.set(this.stored.value()!);
  }

  change(filters: Partial<PhotoReportFilters>): void {
    this.filters.update((former) => ({ ...former, ...filters }));
  }

  /** Another manual went to other stores and has other spaces. */
  changeManual(manual: PhotoReportFilters['manual']): void {
    if (!sameId(manual?.id, this.filters().manual?.id)) this.change({ manual, profile: null, spaces: [] });
  }

  drop(list: 'spaces' | 'configs', id: FilterId): void {
    this.filters.update((filters) => ({
      ...filters,
      [list]: filters[list].filter((one) => !sameId(one.id, id)),
    }));
  }

  /** `beforeSending` may still change the form; one without a profile is not sent. */
  async generateReport(beforeSending?: () => Promise<void>): Promise<void> {
    await this.generating.run(async () => {
      await beforeSending?.();
      await this.reports.generateReport(photoReportRequest(this.filters()));
      if (this.isShown()) await this.navigation.push('FeedbackPage');
    });
  }

  goBack(): void {
    void this.destinations.goBackToHomePage();
  }

  private tell(text: string): void {
    this.notice.showMessage('Ops!', this.translate.instant(text));
  }
}
