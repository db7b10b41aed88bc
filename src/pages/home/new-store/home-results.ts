import { inject, signal } from '@angular/core';
import { StoreIndicators } from '@/components/dashboard/store-indicators/store-indicators';
import { DashboardService } from '@/providers/dashboard/dashboard.service';
import { AlertService } from '@/util/alert/alert.service';
import { wantsRetry } from '@/util/dashboard/retry-question';
import { last30Days } from '@/util/dates/days';
import { Lifetime } from '@/util/lifetime/lifetime';
import type { ResultPeriod } from './result-section/results';

/** How the store has done with its manuals and announcements over one period, which lasts as long as the page. */
export class HomeResults {
  private readonly alerts = inject(AlertService);
  private readonly dashboard = inject(DashboardService);
  private readonly lifetime = new Lifetime();
  private readonly chosenPeriod = signal<ResultPeriod>({ code: 'MONTH', ...last30Days() });

  readonly period = this.chosenPeriod.asReadonly();
  readonly indicators = new StoreIndicators(
    (type) => this.dashboard.getResults(type, this.period()),
    'indicators.done',
  );

  choose(period: ResultPeriod): Promise<void> {
    this.chosenPeriod.set(period);
    this.indicators.clear();
    return this.load();
  }

  /** The figures stay until their successors have come. */
  async load(): Promise<void> {
    if ((await this.indicators.load()) || this.lifetime.hasEnded) return;
    if (await wantsRetry(this.alerts)) await this.load();
  }
}
