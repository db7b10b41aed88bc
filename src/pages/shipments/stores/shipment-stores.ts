import { inject, type Signal, signal } from '@angular/core';
import type { ShipmentStoreList } from '@/interfaces/shipments/checklist-store';
import {
  ChecklistSupplierViewService,
  type StoresQuery,
} from '@/providers/shipments/checklist-supplier-view.service';
import { StorageService } from '@/providers/storage/storage.service';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { NoticeService } from '@/util/notice/notice.service';
import { PlatformService } from '@/util/platform/platform.service';
import type { ChecklistRow } from '@/util/shipments/checklist-row';
import { readSort } from '@/util/sort/sort';
import { StoreList } from './store-list';

/** All the stores of a shipment in the order that the user wants, and how many are in each state. */
export class ShipmentStores {
  private readonly notice = inject(NoticeService);
  private readonly service = inject(ChecklistSupplierViewService);
  private readonly storage = inject(StorageService);
  private readonly isWeb = inject(PlatformService).isWeb;

  private readonly progress = new LatestLoad(() => this.service.getProgress(this.list.checklist().id), {
    onFailure: () => this.tellFailure(),
  });

  readonly list: StoreList;
  readonly total = this.progress.value;
  readonly sort = signal('');
  /** Stores with unread comments come first, until a column is pressed. The device remembers it. */
  readonly messageOnTop = signal(true);

  constructor(checklist: Signal<ChecklistRow>) {
    this.list = new StoreList(checklist, {
      read: (id, query) => this.getStores(id, query),
      isNumbered: this.isWeb,
      onFailure: ({ wasAppending }) => {
        this.tellFailure();
        // The page that is asked for again has to come in the order of those above it.
        if (!wasAppending) this.messageOnTopValues(false);
      },
    });
  }

  /** On each visit: the filters stay, while the page and the sort begin anew. */
  async enter(): Promise<void> {
    const stored = await this.storage.getMessageOnTop('CHECKLIST_STORE_SEND');
    this.messageOnTopValues(stored ?? true, { save: stored === null });
    void this.progress.reload();
    this.list.loadStores();
  }

  groupMessage(isOnTop: boolean): void {
    this.messageOnTopValues(isOnTop, { save: true });
    this.list.loadStores();
  }

  changeOrdenation(sort: string): void {
    this.sort.set(sort);
    this.reload();
  }

  /** After a change of the deliveries, which the counters count too. */
  refresh(): void {
    void this.progress.reload();
    this.reload();
  }

  /** On the desktop the page that is shown, on a phone from the first. */
  private reload(): void {
    this.list.loadStores(this.isWeb ? this.list.stores.page() : 1);
  }

  private messageOnTopValues(isOnTop: boolean, { save = false } = {}): void {
    this.messageOnTop.set(isOnTop);
    this.sort.set(isOnTop ? '-unreadComments' : '');
    if (save) void this.storage.setMessageOnTop('CHECKLIST_STORE_SEND', isOnTop);
  }

  private getStores(checklistId: number, query: StoresQuery): Promise<ShipmentStoreList> {
    // "Try again" stands below the list, and is meant for the counters too.
    if (this.progress.hasFailed()) void this.progress.reload();
    const { column, order } = readSort(this.sort());
    return this.service.getStores(checklistId, {
      ...query,
      columnOrder: column ? [column] : [],
      orderBy: column ? [order] : [],
    });
  }

  private tellFailure(): void {
    this.notice.showFeedback('Ops!', 'Não foi possivel carregar o envio.', 'error');
  }
}
