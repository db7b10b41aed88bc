import { computed, inject, type Signal } from '@angular/core';
import type { ManagerContact } from '@/interfaces/dashboard/manager-contact';
import type { ReportStore } from '@/interfaces/dashboard/report-store';
import { DashboardFiltersService } from '@/providers/dashboard/dashboard-filters.service';
import { DashboardService } from '@/providers/dashboard/dashboard.service';
import { SessionService } from '@/providers/session/session.service';
import { Action } from '@/util/failure/action';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { Lifetime } from '@/util/lifetime/lifetime';
import { whileShown } from '@/util/lifetime/while-shown';
import { NavigationService } from '@/util/navigation/navigation.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { isSameFilter, type ReportFilterOptions } from './report-filter';

const NOBODY = 'assets/imgs/photo-default.svg';

interface ReportPage {
  /** The chosen store; without one, users read the report of their own. */
  readonly store: Signal<ReportStore | null | undefined>;
  /** What the usage tracker is told at each visit. */
  readonly screen: () => string;
  /** Loads what the page shows: at each visit, and whenever the filter may have changed. */
  readonly load?: (change: { readonly isNewFilter: boolean }) => unknown;
  readonly hideManual?: true;
}

/**
 * What the pages of a store's report share: whose report it is, whom to ask about it, and the filter.
 * A page creates one with itself and hands it to its `pm-report-bar`.
 */
export class StoreReport {
  private readonly dashboard = inject(DashboardService);
  private readonly storedFilters = inject(DashboardFiltersService);
  private readonly navigation = inject(NavigationService);
  private readonly session = inject(SessionService);
  private readonly tracking = inject(UsageTrackingService);

  private readonly lifetime = new Lifetime();
  private readonly filtering = new Action();
  private readonly choice = new LatestLoad(() => this.storedFilters.getSelectedValues());
  private readonly hideCategory = new LatestLoad(() => this.dashboard.hideCategoryFilter(), {
    onFailure: () => undefined,
  });

  readonly store: ReportPage['store'];
  /** For the requests. */
  readonly user = computed(() => this.store()?.id);
  /** Its page loads something, and so has the filter. */
  readonly isFiltered: boolean;
  /** The filter that is in force, unknown until it has been read. */
  readonly filters = this.choice.value;
  readonly optionsFilter = computed<ReportFilterOptions>(() => ({
    hideCategory: this.hideCategory.value(),
    hideManual: this.page.hideManual,
  }));
  readonly imageProfile = computed(() => {
    const store = this.store();
    return (store ? store.photo && store.photo.url : this.session.avatar()) || NOBODY;
  });

  constructor(private readonly page: ReportPage) {
    this.store = page.store;
    this.isFiltered = !!page.load;
    whileShown(() => {
      this.enter();
      return () => undefined;
    });
  }

  /** Reads the filter again and loads the page under it. */
  async updateFilters(): Promise<void> {
    const before = this.filters();
    if (!(await this.choice.reload()) || this.lifetime.hasEnded) return;
    await this.page.load?.({ isNewFilter: !isSameFilter(before, this.filters()) });
  }

  async openFilters(): Promise<void> {
    const open = () => this.navigation.openDialog('DashboardFiltersModal', { options: this.optionsFilter() });
    if (await this.filtering.run(open)) await this.updateFilters();
  }

  async openManager(): Promise<void> {
    const contact = this.getStoreManager() ?? this.getUserManager();
    if (contact) await this.navigation.openDialog('DashboardManagerModal', contact);
  }

  private getStoreManager(): ManagerContact | null {
    const store = this.store();
    if (!store) return null;
    const { userName, email = null, phone = null, roleParentDesc } = store.responsible;
    return {
      name: userName,
      image: this.imageProfile(),
      role: roleParentDesc,
      email,
      phone,
      localization: store.address ?? null,
    };
  }

  private getUserManager(): ManagerContact | null {
    const user = this.session.user();
    if (!user) return null;
    return {
      name: user.userName,
      image: this.imageProfile(),
      role: user.roles,
      email: user.email,
      phone: null,
      localization: null,
    };
  }

  private enter(): void {
    this.tracking.screen(this.page.screen());
    if (!this.page.load) return;
    void this.hideCategory.reload();
    void this.updateFilters();
  }
}
