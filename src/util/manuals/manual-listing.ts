import { computed, inject, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { RolesEnum } from '@/Enums/roles.enum';
import { statusOf } from '@/http-service/server-error';
import type { Manual } from '@/interfaces/manuals/manual';
import { UserService } from '@/providers/account/user.service';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { SessionService } from '@/providers/session/session.service';
import { SessionChecksService } from '@/util/account/session-checks.service';
import { FailureService } from '@/util/failure/failure.service';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { whileShown } from '@/util/lifetime/while-shown';
import { unreadOf } from '@/util/notifications/unread-of';
import { type Page, readPage } from '@/util/paged-list/page';
import { SettlingList, type SettlingOptions } from '@/util/paged-list/settling-list';
import { PausedSearch } from '@/util/search/paused-search';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { ManualUtils } from './manual-utils';

/** The active manuals, the expired ones and the drafts. */
export type ListingTab = 'AT' | 'FZ' | 'RS';

const AUTHORS = [RolesEnum.CRIADOR, RolesEnum.APROVADOR, RolesEnum.ADM, RolesEnum.SUPERADM];

interface ListingOptions extends Pick<SettlingOptions, 'shortListEnds'> {
  /** The segment to which the list keeps. */
  readonly segmentationId?: () => number | string | null;
}

/**
 * The manuals of one tab and one search, page by page: a field of the store's list and of the older one, which show
 * it in `pm-manual-listing`.
 */
export class ManualListing {
  private readonly checks = inject(SessionChecksService);
  private readonly failure = inject(FailureService);
  private readonly service = inject(ManualsService);
  private readonly session = inject(SessionService);
  private readonly translate = inject(TranslateService);
  private readonly users = inject(UserService);

  readonly status = signal<ListingTab>('AT');
  readonly byName = new PausedSearch(() => this.search());
  /** Null until the user has typed for the first time. */
  readonly manualSearch = signal<string | null>(null);
  readonly finishedSearches = signal(0);
  readonly manualsTotalUnfiltered = signal(0);
  /** One for all cards: it is lifted while the instructions that were pressed last are unfolded. */
  readonly toggleMaskStyleOrientation = signal(true);
  /** The unread ones. */
  readonly notifications = new LatestLoad(() => this.users.getNotifications().then(unreadOf), {
    onFailure: () => undefined,
  });
  readonly paging: SettlingList<Manual>;
  /** A failure stands in the place of all cards. */
  readonly manuals = computed(() => (this.paging.list.hasFailed() ? [] : this.paging.list.rows()));
  /** The user's role is one that writes manuals. */
  readonly isAuthor = computed(() => this.session.hasRole(...AUTHORS));

  constructor(private readonly options: ListingOptions) {
    this.paging = new SettlingList((page) => this.read(page), {
      endNotice: 'common.displaying_all',
      shortListEnds: options.shortListEnds,
      // Only a load that covers the screen ends the session on a 401.
      onFailure: (error, { coveredScreen }) =>
        coveredScreen && statusOf(error) === 401 && this.failure.endSession(),
    });
    const tracking = inject(UsageTrackingService);
    whileShown(() => {
      void this.checks.reloadPermissions();
      tracking.screen('Acessou a listagem de manual');
      return () => undefined;
    });
  }

  /** On each visit, so also on the return from the notification centre, which needs no count of its own. */
  enter(): void {
    void this.notifications.reload();
    // A return finds the rows as they were, with what has changed meanwhile.
    if (this.paging.list.rows().length && this.byName.isSettled()) void this.paging.list.renew();
    else void this.getManuals();
  }

  statusChanged(tab: ListingTab): Promise<void> {
    this.status.set(tab);
    return this.getManuals();
  }

  readonly refreshManuals = (): Promise<void> => {
    void this.checks.reloadPermissions();
    return this.getManuals({ isPulled: true });
  };

  private async search(): Promise<void> {
    this.manualSearch.set(this.byName.text());
    await this.getManuals();
    this.finishedSearches.update((count) => count + 1);
  }

  /** Every load asks for what the box holds by then, so no search is left waiting. */
  private async getManuals(options?: { isPulled: boolean }): Promise<void> {
    this.byName.settle();
    const text = this.byName.text();
    this.manualSearch.update((held) => (held === null && !text ? null : text));
    this.toggleMaskStyleOrientation.set(true);
    await this.paging.restart(options);
  }

  private async read(number: number): Promise<Page<Manual>> {
    const [status, search] = [this.status(), this.manualSearch()];
    const segment = this.options.segmentationId?.();
    const answer = await this.service.getManuals(status, number, search, '', false, segment);
    if (!search && status === this.status()) this.manualsTotalUnfiltered.set(answer.meta.total);
    return readPage(answer, (manual) => ({
      ...ManualUtils.mapPeriodManual(manual, this.translate),
      simpleOrientation: ManualUtils.simpleOrientation(manual),
    }));
  }
}
