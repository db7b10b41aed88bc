import { inject, signal } from '@angular/core';
import { StoreIndicators } from '@/components/dashboard/store-indicators/store-indicators';
import { DashboardService } from '@/providers/dashboard/dashboard.service';
import { AlertService } from '@/util/alert/alert.service';
import { wantsRetry } from '@/util/dashboard/retry-question';
import { dayjs } from '@/util/dates/dates';
import { last30Days } from '@/util/dates/days';
import { watchShown } from '@/util/lifetime/while-shown';
import type { ResultPeriod } from './result-section/results';

/** How the store has done with its manuals and announcements over one period, which lasts as long as the page. */
export class HomeResults {
  private readonly alerts = inject(AlertService);
  private readonly dashboard = inject(DashboardService);
  private readonly isShown = watchShown();
  private readonly chosenPeriod = signal<ResultPeriod>({ code: 'MONTH', ...last30Days() });

  readonly period = this.chosenPeriod.asReadonly();
  readonly indicators = new StoreIndicators(
    (type) => this.dashboard.getResults(type, this.period()),
    'indicators.done',
  );

  /** On each visit. Figures that are there stay until their successors have come, and without a question if none do. */
  async enter(): Promise<void> {
    this.chosenPeriod.update(untilToday);
    const { manuals, announcements } = this.indicators;
    await (manuals.value() && announcements.value() ? this.indicators.renew() : this.load());
  }

  choose(period: ResultPeriod): Promise<void> {
    this.chosenPeriod.set(period);
    this.indicators.clear();
    return this.load();
  }

  private async load(): Promise<void> {
    if ((await this.indicators.load()) || !this.isShown()) return;
    if (await wantsRetry(this.alerts)) await this.load();
  }
}

/** A period with a name ends today, whichever day that has become since it was chosen. */
function untilToday(period: ResultPeriod): ResultPeriod {
  const passed = dayjs().startOf('day').diff(period.to.startOf('day'), 'days');
  if (!period.code || !passed) return period;
  return { ...period, from: period.from.add(passed, 'days'), to: period.to.add(passed, 'days') };
}
