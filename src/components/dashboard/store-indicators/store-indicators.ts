import { computed, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { DashIndicators, DashIndicatorsType } from '@/interfaces/dashboard/dash-indicators';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { Lifetime } from '@/util/lifetime/lifetime';
import { announcementCards, manualCards } from './indicator-cards';

/** How a store has done with its manuals and its announcements: two questions to the server, and their cards. */
export class StoreIndicators {
  private readonly translate = inject(TranslateService);
  private readonly lifetime = new Lifetime();
  private readonly text = (key: string): string => this.translate.instant(key);
  private newest = 0;

  readonly manuals = new LatestLoad(() => this.ask('manuals'));
  readonly announcements = new LatestLoad(() => this.ask('announcements'));
  private readonly loads = [this.manuals, this.announcements];

  readonly cards = computed(() => ({
    ...manualCards(this.manuals.value() ?? {}, isFresh(this.manuals), this.text, this.reworkLabel),
    ...announcementCards(this.announcements.value() ?? {}, isFresh(this.announcements), this.text),
  }));

  /** `reworkLabel` is the key of what the spaces that were sent back are called. */
  constructor(
    private readonly ask: (type: DashIndicatorsType) => Promise<DashIndicators>,
    private readonly reworkLabel: string,
  ) {}

  /** Ends with the last answer or the first failure. False for a failure that the user does not know of yet. */
  async load(): Promise<boolean> {
    const number = ++this.newest;
    await this.lifetime.untilAllOrFailure(this.loads.map((load) => load.reload()));
    return number !== this.newest || !this.loads.some((load) => load.hasFailed());
  }

  /** `LatestLoad.renew`, for both. */
  async renew(): Promise<boolean> {
    const outcomes = await Promise.all(this.loads.map((load) => load.renew()));
    return outcomes.every(Boolean);
  }

  /** For a new question, under which the former answers must not show. */
  clear(): void {
    for (const load of this.loads) load.clear();
  }
}

/** Rings and bars are drawn for the answer to the newest question only. */
function isFresh(load: Pick<LatestLoad<unknown>, 'isLoading' | 'hasFailed'>): boolean {
  return !load.isLoading() && !load.hasFailed();
}
