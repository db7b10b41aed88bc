/*
 * Turns the loads of a RankingReport into what the cards and charts of the template take. Each
 * computed value reads one load and stays undefined until that load has a value, so the cards can
 * fill independently of each other. The store progress load feeds two of them: the slices of all
 * states, and the bars of stores that still wait for an assessment. The component requests nothing
 * itself; that is up to the page that owns the report.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { ChartCardComponent } from '@/components/chart-card/chart-card.component';
import type { ChartSpec } from '@/components/chart/chart-spec';
import { ChartComponent } from '@/components/chart/chart.component';
import { CardDashboardComponent } from '@/components/dashboard/indicators/card-dashboard/card-dashboard.component';
import {
  DonutChartComponent,
  type DonutSlice,
} from '@/components/dashboard/indicators/donut-chart/donut-chart.component';
import { ProgressBarComponent } from '@/components/progress-bar/progress-bar.component';
import { SpaceQualityChartComponent } from '@/components/reports/space-quality-chart/space-quality-chart.component';
import type { AverageAnswerTime } from '@/interfaces/dashboard/ranking-report';
import { FigurePipe } from '@/pipes/figure.pipe';
import { qualityTone } from '@/util/dashboard/quality-tone';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PlatformService } from '@/util/platform/platform.service';
import type { RankingReport } from '../ranking-report';
import { ReasonPanel } from '../reason-panel/reason-panel';

/** The figures and charts of the report: in three columns on the desktop, below each other on a phone. */
@Component({
  selector: 'report-indicators',
  imports: [
    CardDashboardComponent,
    ChartCardComponent,
    ChartComponent,
    DonutChartComponent,
    FigurePipe,
    IonIcon,
    ProgressBarComponent,
    ReasonPanel,
    SpaceQualityChartComponent,
    TranslatePipe,
  ],
  templateUrl: './report-indicators.html',
  styleUrl: './report-indicators.scss',
})
export class ReportIndicators {
  readonly report = input.required<RankingReport>();

  private readonly navigation = inject(NavigationService);
  private readonly translate = inject(TranslateService);
  protected readonly isWeb = inject(PlatformService).isWeb;

  /**
   * Before the quality has come, qualityTone is called with undefined and has to cope with it.
   */
  protected readonly qualityTone = computed(() => qualityTone(this.report().quality.value()?.ratioApproved));

  /**
   * The labels are left as translation keys here, unlike those of the bar chart below, which are
   * translated on the spot.
   */
  protected readonly resume = computed<readonly DonutSlice[] | undefined>(() => {
    const stores = this.report().resume.value();
    return (
      stores && [
        { label: 'common.done', share: stores.doneRatio, color: 'info' },
        { label: 'common.not_done', share: stores.notDoneRatio, color: 'dark' },
        { label: 'common.not_applicable', share: stores.notApplyRatio, color: 'neutral' },
      ]
    );
  });

  /**
   * The property names are spelled as the answer has them, so they must not be corrected here
   * alone. Each state has its own colour, and the slices keep this order.
   */
  protected readonly progress = computed<readonly DonutSlice[] | undefined>(() => {
    const stores = this.report().storeProgress.value();
    return (
      stores && [
        { label: 'common.approved', share: stores.aprovedRatio, color: 'success' },
        { label: 'common.rejected', share: stores.reprovedRatio, color: 'danger' },
        { label: 'common.not_assessed', share: stores.notAvaliatedRatio, color: 'attention' },
        { label: 'common.not_started', share: stores.notInitiatedRatio, color: 'neutral' },
        { label: 'common.in_assembly', share: stores.doingRatio, color: 'info' },
      ]
    );
  });

  /**
   * Labels and values belong together by position: with 4 stores on time and 1 off time, the
   * values are [4, 1], and the 4 stands under the text for sent before the deadline. Swapping one
   * array without the other would mislabel the bars.
   */
  protected readonly unreviewed = computed<ChartSpec | undefined>(() => {
    const stores = this.report().storeProgress.value();
    const text = (key: string): string => this.translate.instant(key);
    return (
      stores && {
        kind: 'bars',
        labels: [text('common.sent_before_deadline'), text('common.sent_after_deadline')],
        series: [
          {
            name: text('common.stores'),
            values: [stores.notAvaliatedOnTime, stores.notAvaliatedOffTime],
            color: 'attention',
          },
        ],
        valuesOnBars: true,
      }
    );
  });

  /** Where nobody has been told of any, a phone does without the panel. */
  protected showsReasons(type: 'approval' | 'rejection'): boolean {
    // While the load has no value, the length is undefined, which differs from 0, so a phone shows
    // the panel during the wait. Only a list that has come and is empty hides it.
    return this.isWeb || this.report().reasons[type].value()?.length !== 0;
  }

  /**
   * Only null days give the dash. Zero days are a real figure: 0 and 5 become "0d 5h".
   */
  protected timeText({ dias, horas }: AverageAnswerTime): string {
    return dias === null ? '-' : `${dias}d ${horas}h`;
  }

  protected goToQualityBySpaceModal(): void {
    // The dialog gets the current filters as a plain value, so it does not follow later changes of
    // the signal.
    void this.navigation.openDialog('QualityBySpaceModal', { filters: this.report().filters() });
  }
}
