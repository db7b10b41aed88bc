import { Component, computed, inject, signal } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { AnnouncementIndicatorsComponent } from '@/components/dashboard/store-indicators/announcement-indicators.component';
import { ManualIndicatorsComponent } from '@/components/dashboard/store-indicators/manual-indicators.component';
import { StoreIndicators } from '@/components/dashboard/store-indicators/store-indicators';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { DashboardService } from '@/providers/dashboard/dashboard.service';
import { AlertService } from '@/util/alert/alert.service';
import { wantsRetry } from '@/util/dashboard/retry-question';
import { last30Days } from '@/util/dates/days';
import { Lifetime } from '@/util/lifetime/lifetime';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { ListingTitleComponent } from '../listing-title/listing-title.component';
import { formatDescriptionTitle, periodTitle, type ResultPeriod } from './results';
import { TitleSectionComponent } from './title-section.component';

/** How the store has done with its manuals and announcements. It loads once, and again for another period. */
@Component({
  selector: 'pm-result-section',
  imports: [
    AnnouncementIndicatorsComponent,
    ListingTitleComponent,
    ManualIndicatorsComponent,
    PMIcon,
    TitleSectionComponent,
    TranslatePipe,
  ],
  templateUrl: './result-section.component.html',
  styleUrl: './result-section.component.scss',
  host: { class: 'pm-stack' },
})
export class ResultSectionComponent {
  private readonly dashboard = inject(DashboardService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly alerts = inject(AlertService);
  private readonly translate = inject(TranslateService);
  private readonly lifetime = new Lifetime();
  private readonly period = signal<ResultPeriod>({ code: 'MONTH', ...last30Days() });

  /** The announcements follow the store report's period, not the one chosen here. */
  protected readonly indicators = new StoreIndicators(
    (type) =>
      type === 'manuals'
        ? this.dashboard.getResults(type, this.period())
        : this.dashboard.getIndicators(type),
    'indicators.done',
  );

  protected readonly titleListing = computed(() => periodTitle(this.period()));
  protected readonly descriptionTitlePeriod = computed(() =>
    formatDescriptionTitle(this.period(), this.translate.instant('home.of_period')),
  );

  constructor() {
    void this.loadData();
  }

  protected async openModalPeriod(): Promise<void> {
    const chosen = (await this.navigation.openDialog('HomePeriodFilterModal'))?.selected?.[0];
    if (!chosen) return;
    this.period.set({ code: chosen.title, ...chosen.otherData.dateRange });
    await this.loadData();
  }

  protected goToManual(): void {
    void this.navigation.push('ManualsStoresViewListingPage');
  }

  protected goToAnnouncements(): void {
    void this.navigation.push('AnnouncementsListingStorePage');
  }

  private async loadData(): Promise<void> {
    const isTold = await this.notice.whileLoading(() => this.indicators.load());
    if (isTold || this.lifetime.hasEnded) return;
    if (await wantsRetry(this.alerts)) await this.loadData();
  }
}
