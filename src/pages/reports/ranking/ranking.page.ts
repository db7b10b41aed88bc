/*
 * Runs a page with two segments, indicators and ranking, over one set of filters. A single
 * RankingReport, built from the filters input, carries the data of both. Indicators and charts are
 * requested on init, while the ranking list waits until its segment is opened. Changing the
 * segment sets the page title along with it and decides what has to be requested.
 */
import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { CustomTabComponent } from '@/components/custom-tab/custom-tab.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { CustomTab } from '@/interfaces/custom-tab';
import type { FilterData } from '@/interfaces/dashboard/filter-data';
import { CountedPipe } from '@/pipes/counted.pipe';
import { IndicatorsStoresService } from '@/providers/dashboard/indicators-stores.service';
import { SessionService } from '@/providers/session/session.service';
import { IndicatorsExport } from '@/util/dashboard/indicators-export';
import { PageRef } from '@/util/navigation/page-ref';
import { PlatformService } from '@/util/platform/platform.service';
import { shortened } from '@/util/texts/shortened';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { RankingReport } from './ranking-report';
import { ReportRanking } from './report-ranking/report-ranking';
import { ReportIndicators } from './report-indicators/report-indicators';

type Segment = 'indicators' | 'ranking';

/** The older report of head office: indicators of the chosen manuals, and who leads in them. */
@Component({
  selector: 'page-ranking',
  imports: [
    CountedPipe,
    CustomTabComponent,
    IonContent,
    IonIcon,
    ReportIndicators,
    ReportRanking,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './ranking.page.html',
})
export class RankingPage implements OnInit {
  readonly filters = input.required<FilterData>();
  /** The names of the chosen ones. */
  readonly manuals = input.required<readonly string[]>();

  private readonly page = inject(PageRef);
  private readonly service = inject(IndicatorsStoresService);
  private readonly session = inject(SessionService);
  private readonly tracking = inject(UsageTrackingService);
  private readonly isWeb = inject(PlatformService).isWeb;

  private readonly exporting = new IndicatorsExport();
  /**
   * Gets the input signal itself, not its value: a required input cannot be read while the fields
   * are being initialised.
   */
  protected readonly report = new RankingReport(this.filters);
  protected readonly tabs = [
    new CustomTab<Segment>('indicators', 'common.indicators'),
    new CustomTab<Segment>('ranking', 'common.ranking'),
  ];
  protected readonly navigationActive = signal<Segment>('indicators');
  protected readonly pageTitle = signal('common.indicators');
  protected readonly canExport = computed(
    () => this.isWeb && this.session.hasPermission('generate_sheet_report'),
  );
  /**
   * For an empty list at(-1) is undefined, so an empty text takes its place. The limits are 25 and
   * 21 on the web, 20 and 16 elsewhere.
   */
  protected readonly lastManual = computed(() =>
    shortened(this.manuals().at(-1) ?? '', this.isWeb ? { above: 25, to: 21 } : { above: 20, to: 16 }),
  );

  ngOnInit(): void {
    this.report.getIndicators();
    this.report.getCharts();
  }

  /**
   * Ionic calls this at each entry, so coming back to the page is tracked again, whereas ngOnInit
   * runs once.
   */
  ionViewWillEnter(): void {
    this.tracking.screen('Acessou o ranking/indicadores');
  }

  protected navigationChanged(segment: Segment): void {
    this.navigationActive.set(segment);
    if (segment === 'ranking') {
      this.pageTitle.set('common.ranking');
      // Asked for only while there is no answer, so that returning to the segment keeps the rows
      // already loaded.
      if (!this.report.ranking.list.answer()) void this.report.ranking.list.loadMore();
    } else {
      this.pageTitle.set('common.indicators_ranking');
      // The charts are requested again at each return to this segment; the indicators stay as
      // ngOnInit requested them.
      this.report.getCharts();
    }
  }

  protected exportXlsx(): void {
    // The filters are read when the callback runs, so the sheet follows their current value.
    void this.exporting.run(() => this.service.exportXlsx(this.filters()));
  }

  protected goBack(): void {
    void this.page.close();
  }
}
