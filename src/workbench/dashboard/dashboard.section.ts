/*
 * Asks for filters in a dialog, starting from an empty selection each time, and pushes the ranking
 * page with the answer turned into request parameters and manual titles.
 */
import { Component, inject } from '@angular/core';
import { DashFilterSelection } from '@/components/dashboard/filters-dash/dash-filter-selection';
import { DashboardUtils } from '@/util/dashboard/dashboard-utils';
import { NavigationService } from '@/util/navigation/navigation.service';

/** The older report of indicators and ranking, which no page opens, for whatever the indicators can be filtered by. */
@Component({
  selector: 'workbench-dashboard',
  template: ` <button type="button" class="pm-button quiet" (click)="openRanking()">Ranking report</button> `,
})
export class DashboardSection {
  private readonly navigation = inject(NavigationService);

  protected async openRanking(): Promise<void> {
    const selected = new DashFilterSelection();
    const answer = await this.navigation.openDialog('FilterDashWebModal', { selected, isStore: false });
    // Closed without an answer, the dialog leads nowhere.
    if (!answer) return;
    // The titles lie two levels deep, months and then their manuals: two months with two and one
    // manuals give three titles. With no manual chosen the list is empty.
    const months = answer.selected.manual()?.otherData.grouping ?? [];
    await this.navigation.push('RankingPage', {
      filters: DashboardUtils.getParametersExportXlsx(answer.selected.toFilterData()),
      manuals: months.flatMap(({ otherData }) => otherData.map(({ title }) => title)),
    });
  }
}
