/*
 * Loads the three summary tables of a shipment and adds their totals. `roleSummary` and
 * `summaryPage` steer the table by user alone, so a change of either reloads just that one, while
 * `buildSummaryTables` reloads all three. Both signals must be set before the reload, because the
 * request reads them.
 */
import { inject, signal } from '@angular/core';
import { RolesEnum } from '@/Enums/roles.enum';
import { recordOf } from '@/http-service/record-of';
import { SessionService } from '@/providers/session/session.service';
import { ChecklistDashboardService } from '@/providers/shipments/checklist-dashboard.service';
import { dashboardLoad } from './dashboard-load';
import { buildTotals, summaryRoleOf, sumOf } from './summary-rules';

/** What the tab of tables shows. It outlasts the tab, so that the role and the page are found again. */
export class ShipmentSummaries {
  private readonly service = inject(ChecklistDashboardService);
  /**
   * Read once, on creation. Without a user or a parent role it falls back to `VISUALIZADOR`.
   */
  private readonly role = inject(SessionService).user()?.roleParent ?? RolesEnum.VISUALIZADOR;

  readonly mayChangeRole = this.role === RolesEnum.ADM;
  /** The export is of this role too. */
  readonly roleSummary = signal(summaryRoleOf(this.role));
  readonly summaryPage = signal(1);

  readonly byStatus = dashboardLoad(async () => {
    const rows = recordOf(await this.service.getSummary(this.checklistId()));
    // Quantities may be texts; `sumOf` adds them as numbers.
    return { rows, total: sumOf(rows.map(({ quantity }) => quantity)) };
  });

  readonly byUser = dashboardLoad(async () => {
    // Taken apart directly and not through `recordOf`, because `meta` is needed beside the data.
    const { data, reasons, meta } = await this.service.getSummaryByUser(
      this.checklistId(),
      this.roleSummary(),
      this.summaryPage(),
    );
    // The totals cover the rows received, which are those of the present page and not of all
    // users.
    return { rows: data, reasons, totals: buildTotals(data, reasons), lastPage: meta.last_page };
  });

  readonly byDate = dashboardLoad(async () => {
    const { data, reasons, ratio } = recordOf(await this.service.getSummaryByDate(this.checklistId()));
    return { days: data, reasons, ratio, totals: buildTotals(data, reasons) };
  });

  readonly gettingSummaryByUser = this.byUser.isLoading;

  constructor(private readonly checklistId: () => number) {}

  buildSummaryTables(): void {
    for (const table of [this.byStatus, this.byUser, this.byDate]) void table.reload();
  }

  goToSummaryPage(page: number): void {
    // Choosing the present page again costs no request.
    if (page === this.summaryPage()) return;
    this.summaryPage.set(page);
    void this.byUser.reload();
  }

  changeRole(role: RolesEnum): void {
    this.roleSummary.set(role);
    // Another role may fill fewer pages, so page 7 of the former one might not exist. The count
    // starts over at 1.
    this.summaryPage.set(1);
    void this.byUser.reload();
  }
}
