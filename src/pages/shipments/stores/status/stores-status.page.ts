/*
 * Loads the stores of one shipment for the state that a subclass sets in `view`. Each entry of the
 * page tracks the screen and asks the `StoreList` for its first page; the list calls back into
 * `getStores`, which picks the request by `view.status`.
 */
import { Directive, inject, input } from '@angular/core';
import type { ShipmentStoreList } from '@/interfaces/shipments/checklist-store';
import {
  ChecklistSupplierViewService,
  type StoresQuery,
} from '@/providers/shipments/checklist-supplier-view.service';
import { NoticeService } from '@/util/notice/notice.service';
import type { ChecklistRow } from '@/util/shipments/checklist-row';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { StoreList } from '../store-list';
import type { StatusView } from './status-views';

/** The stores of a shipment that are in one state. The five pages differ in their `view` alone. */
@Directive()
export abstract class StoresStatusPage {
  readonly checklist = input.required<ChecklistRow>();

  private readonly notice = inject(NoticeService);
  private readonly service = inject(ChecklistSupplierViewService);
  private readonly tracking = inject(UsageTrackingService);

  protected abstract readonly view: StatusView;
  /**
   * Built before a subclass has set its `view`, so that may be read only inside the callbacks and
   * not while the list is made.
   */
  protected readonly list = new StoreList(this.checklist, {
    read: (id, query) => this.getStores(id, query),
    onFailure: () => this.notice.showFeedback('Ops!', 'Não foi possivel carregar o checklist.', 'error'),
  });

  ionViewWillEnter(): void {
    this.tracking.screen(this.view.trackedAs);
    this.list.loadStores();
  }

  private getStores(checklistId: number, query: StoresQuery): Promise<ShipmentStoreList> {
    const { status } = this.view;
    // The status stands after the spread, so it wins over one in the filter. A view without a
    // status has a request of its own.
    return status
      ? this.service.getStores(checklistId, { ...query, status })
      : this.service.getStoresDelivered(checklistId, query);
  }
}
