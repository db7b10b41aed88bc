/*
 * Loads one summary for the chosen filters, which the cards of this tab present. A change of
 * filters restarts the load. When a loaded summary names a manual, it is passed on to the parent
 * through `dataManual`, so the parent learns of it without a request of its own.
 */
import { Component, effect, inject, input, output, untracked } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import type { FilterData } from '@/interfaces/dashboard/filter-data';
import type { SummaryManual } from '@/interfaces/dashboard/indicators-summary';
import { IndicatorsStoresService } from '@/providers/dashboard/indicators-stores.service';
import { DashboardUtils } from '@/util/dashboard/dashboard-utils';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { PlatformService } from '@/util/platform/platform.service';
import { EvaluationFiveStarCardComponent } from '../summary-cards/evaluation-five-star-card.component';
import { ExecutionOnTimeCardComponent } from '../summary-cards/execution-on-time-card.component';
import { QualityCardComponent } from '../summary-cards/quality-card.component';
import { ResumeCardComponent } from '../summary-cards/resume-card.component';
import { ReturnInfoCardComponent } from '../summary-cards/return-info-card.component';
import { ReworkCardComponent } from '../summary-cards/rework-card.component';
import { StoreNotAvaliatedCardComponent } from '../summary-cards/store-not-avaliated-card.component';
import { StoreProgressCardComponent } from '../summary-cards/store-progress-card.component';

/** How the chain does, in eight cards. */
@Component({
  selector: 'pm-summary-tab',
  imports: [
    EvaluationFiveStarCardComponent,
    ExecutionOnTimeCardComponent,
    ListStateComponent,
    QualityCardComponent,
    ResumeCardComponent,
    ReturnInfoCardComponent,
    ReworkCardComponent,
    StoreNotAvaliatedCardComponent,
    StoreProgressCardComponent,
    TranslatePipe,
  ],
  templateUrl: './summary-tab.component.html',
  styleUrl: './summary-tab.component.scss',
})
export class SummaryTabComponent {
  readonly filters = input.required<FilterData>();
  /** The only manual that the figures cover. */
  readonly dataManual = output<SummaryManual>();

  private readonly indicators = inject(IndicatorsStoresService);
  protected readonly isWeb = inject(PlatformService).isWeb;

  /**
   * Builds the parameters anew on each load, so a restart asks with the filters of that moment. Of
   * the response, its `data` is kept.
   */
  protected readonly summary = new LatestLoad(async () => {
    const parameters = DashboardUtils.getParameters(this.filters());
    return (await this.indicators.getSummaryDashboard(parameters)).data;
  });

  constructor() {
    // The bare read is what ties the effect to the filters. Without `untracked`, signals read
    // while the load starts could trigger it as well and cause needless requests.
    effect(() => {
      this.filters();
      untracked(() => void this.summary.restart());
    });
    // Separate from the effect above because it follows the result and not the filters; joined
    // together, an arriving result would start the next load. No value yet, or a summary without a
    // manual, emits nothing.
    effect(() => {
      const manual = this.summary.value()?.manual;
      if (manual) this.dataManual.emit(manual);
    });
  }
}
