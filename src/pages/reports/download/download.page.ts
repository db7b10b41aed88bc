import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { LoadingComponent } from '@/components/loading/loading.component';
import { ReportMessageComponent } from '@/components/reports/report-message/report-message.component';
import { CONFIG, DEPLOYMENT } from '@/config/config';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { ReportFiltersService } from '@/providers/reports/report-filters.service';
import { DestinationsService } from '@/util/destinations/destinations.service';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { Lifetime, type Stop } from '@/util/lifetime/lifetime';
import { safeWebAddress } from '@/util/markup/safe-address';
import { NoticeService } from '@/util/notice/notice.service';
import { PlatformService } from '@/util/platform/platform.service';
import { withoutSideMenu } from '@/util/side-menu/side-menu-state';

/** Milliseconds until the download starts by itself. */
const DOWNLOAD_DELAY = 3000;

/** Opened by the e-mailed link of a photo report, also without a session: brings the file, or says that it is gone. */
@Component({
  selector: 'page-download',
  imports: [IonContent, LoadingComponent, NgTemplateOutlet, PMIcon, ReportMessageComponent, TranslatePipe],
  templateUrl: './download.page.html',
})
export class DownloadPage {
  readonly hash = input.required<string>();

  private readonly reports = inject(ReportFiltersService);
  private readonly destinations = inject(DestinationsService);
  private readonly notice = inject(NoticeService);
  private readonly translate = inject(TranslateService);
  private readonly lifetime = new Lifetime();
  private stopDownload?: Stop;

  private readonly report = new LatestLoad(() => this.reports.getReportData(this.hash()), {
    onFailure: () =>
      this.notice.showMessage('Ops!', this.translate.instant('photos_report.unable_retrieve_report')),
  });
  protected readonly filePath = computed(() => fileAddress(this.report.value()?.path));
  protected readonly status = computed(() => {
    if (this.report.hasFailed()) return 'NOT_FOUND';
    if (!this.report.value()) return 'LOADING';
    return this.filePath() ? 'DOWNLOADABLE' : 'EXPIRED';
  });

  /** There the links lead into the installed app, if the phone has it. */
  protected readonly isMobileWeb = isMobileWeb(inject(PlatformService));
  protected readonly urlHomeLocation = `${DEPLOYMENT.publicUrl}HomePage`;
  protected readonly urlReportLocation = computed(
    () => `${DEPLOYMENT.publicUrl}PhotosReportPage/${encodeURIComponent(this.hash())}`,
  );

  constructor() {
    withoutSideMenu();
  }

  ionViewWillEnter(): void {
    void this.loadReportData();
  }

  protected goHome(): void {
    this.stopDownload?.();
    void this.destinations.goToHomePage();
  }

  /** Asks for a new report, with the same filters. */
  protected goApp(): void {
    void this.destinations.goToNewPhotoReport(this.hash());
  }

  private async loadReportData(): Promise<void> {
    await this.report.restart();
    const address = this.filePath();
    if (address) this.stopDownload = this.lifetime.after(DOWNLOAD_DELAY, () => location.assign(address));
  }
}

/** The server gives the file's path below its root address, beside which the API lies at "api". */
function fileAddress(path: string | null | undefined): string | null {
  return path ? safeWebAddress(CONFIG.API.URL.slice(0, -3) + path) : null;
}

function isMobileWeb({ isWeb, isApp }: PlatformService): boolean {
  return !isWeb && !isApp;
}
