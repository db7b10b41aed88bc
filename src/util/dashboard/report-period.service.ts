import { inject, Injectable } from '@angular/core';
import { DashboardFiltersService } from '@/providers/dashboard/dashboard-filters.service';
import { NavigationService } from '@/util/navigation/navigation.service';

/** Lets the user choose the period of the store report, which the device keeps. */
@Injectable({ providedIn: 'root' })
export class ReportPeriodService {
  private readonly navigation = inject(NavigationService);
  private readonly storedFilters = inject(DashboardFiltersService);

  /** False when the user has left it as it was. */
  async choose(): Promise<boolean> {
    const periodFilter = await this.storedFilters.getPeriodFilter();
    const answer = await this.navigation.openDialog('FiltersPeriodModal', { periodFilter });
    if (!answer) return false;
    await this.storedFilters.savePeriodFilter(answer.periodFilter);
    return true;
  }
}
