import { Component, computed, inject, signal } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { DonutGraphCardComponent } from '@/components/dashboard/donut-graph-card/donut-graph-card.component';
import { FractionGraphCardComponent } from '@/components/dashboard/fraction-graph-card/fraction-graph-card.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { DashboardService } from '@/providers/dashboard/dashboard.service';
import { AlertService } from '@/util/alert/alert.service';
import { last30Days } from '@/util/dates/days';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { Lifetime } from '@/util/lifetime/lifetime';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { ListingTitleComponent } from '../listing-title/listing-title.component';
import { LateOnTimeComponent } from './late-on-time.component';
import {
  announcementCards,
  formatDescriptionTitle,
  manualCards,
  periodTitle,
  type ResultPeriod,
} from './results';
import { TitleSectionComponent } from './title-section.component';

/** How the store has done with its manuals and announcements. It loads once, and again for another period. */
@Component({
  selector: 'pm-result-section',
  imports: [
    DonutGraphCardComponent,
    FractionGraphCardComponent,
    LateOnTimeComponent,
    ListingTitleComponent,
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
  private readonly text = (key: string): string => this.translate.instant(key);
  private readonly period = signal<ResultPeriod>({ code: 'MONTH', ...last30Days() });

  protected readonly manuals = new LatestLoad(() => this.dashboard.getResults('manuals', this.period()));
  /** They follow the store report's period, not the one chosen here. */
  protected readonly announcements = new LatestLoad(() => this.dashboard.getIndicators('announcements'));

  protected readonly titleListing = computed(() => periodTitle(this.period()));
  protected readonly descriptionTitlePeriod = computed(() =>
    formatDescriptionTitle(this.period(), this.text('home.of_period')),
  );
  protected readonly cards = computed(() => ({
    ...manualCards(this.manuals.value(), isFresh(this.manuals), this.text),
    ...announcementCards(this.announcements.value(), isFresh(this.announcements), this.text),
  }));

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
    const loads = [this.manuals, this.announcements];
    await this.notice.whileLoading(() => this.lifetime.untilAllOrFailure(loads.map((load) => load.reload())));
    if (loads.some((load) => load.hasFailed()) && !this.lifetime.hasEnded) await this.showRetryNotification();
  }

  private async showRetryNotification(): Promise<void> {
    const { confirm } = await this.alerts.notify({
      type: 'retry',
      title: 'dashboard.we_found_an_error',
      message: 'dashboard.report_could_not_be_loaded',
      button: 'dashboard.try_again',
      data: {},
    });
    if (confirm) await this.loadData();
  }
}

/** Rings and bars are drawn for the answer to the newest question only. */
function isFresh(load: Pick<LatestLoad<unknown>, 'isLoading' | 'hasFailed'>): boolean {
  return !load.isLoading() && !load.hasFailed();
}
