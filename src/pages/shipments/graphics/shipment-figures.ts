/*
 * Asks the dashboard service for the nine figures of one shipment and keeps each answer in a load
 * of its own. `figure` builds these loads alike, `buildDashboard` reloads them together, and
 * `reasonsTypeChanged` restarts the reasons alone. The id and the side are read when a request is
 * made, not when the object is created.
 */
import { inject, signal } from '@angular/core';
import type { ApiResponse } from '@/http-service/http.service';
import { recordOf } from '@/http-service/record-of';
import { ChecklistDashboardService } from '@/providers/shipments/checklist-dashboard.service';
import type { LatestLoad } from '@/util/latest-load/latest-load';
import type { ReasonsSide } from './chart-specs';
import { dashboardLoad } from './dashboard-load';

/** What the tab of charts shows. It outlasts the tab, which finds the former figures until the new ones have come. */
export class ShipmentFigures {
  /**
   * `inject` needs an injection context, so an instance has to be made where there is one, as in a
   * field of a component.
   */
  private readonly service = inject(ChecklistDashboardService);

  readonly reasonsChartType = signal<ReasonsSide>('store');

  readonly byStore = this.figure((id) => this.service.getDeliveryStatus(id));
  readonly bySchedule = this.figure((id) => this.service.getDeliverySchedule(id));
  readonly bySolvedProblems = this.figure((id) => this.service.getSolvedProblems(id));
  readonly byProblems = this.figure((id) => this.service.getProblems(id));
  /**
   * The side picks the endpoint at the time of asking, so the signal must already hold the new
   * side when the load starts.
   */
  readonly byReasons = this.figure((id) =>
    this.reasonsChartType() === 'store' ? this.service.getReasons(id) : this.service.getReasonsSupplier(id),
  );
  readonly deliveriesOnTime = this.figure((id) => this.service.getDeliveriesOnTime(id));
  readonly averageTimeStore = this.figure((id) => this.service.getAverageTimeStore(id));
  readonly averageTimeSupplierMessages = this.figure((id) => this.service.getAverageTimeSupplierMessages(id));
  readonly averageTimeSupplierProblems = this.figure((id) => this.service.getAverageTimeSupplierProblems(id));

  constructor(private readonly checklistId: () => number) {}

  buildDashboard(): void {
    const figures = [
      this.byStore,
      this.bySchedule,
      this.bySolvedProblems,
      this.byProblems,
      this.byReasons,
      this.deliveriesOnTime,
      this.averageTimeStore,
      this.averageTimeSupplierMessages,
      this.averageTimeSupplierProblems,
    ];
    // Started side by side without waiting, so a slow answer does not hold up the others.
    for (const figure of figures) void figure.reload();
  }

  /** The reasons of one side never stand under the name of the other. */
  reasonsTypeChanged(side: ReasonsSide): void {
    // Set before the restart, which would otherwise ask for the former side again.
    this.reasonsChartType.set(side);
    void this.byReasons.restart();
  }

  private figure<Value>(ask: (checklistId: number) => Promise<ApiResponse<Value>>): LatestLoad<Value> {
    // Calls `checklistId` anew for each request and keeps the record within the response, not the
    // response itself.
    return dashboardLoad(async () => recordOf(await ask(this.checklistId())));
  }
}
