import { inject, Injectable } from '@angular/core';
import { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';
import type { ChecklistList, ChecklistProgress } from '@/interfaces/shipments/checklist';
import type {
  ChecklistStorePage,
  ShipmentStoreList,
  StoresFilter,
} from '@/interfaces/shipments/checklist-store';
import type { ChecklistStoreItemList, ResendRequest } from '@/interfaces/shipments/checklist-store-item';

export interface StoresQuery extends StoresFilter {
  readonly status?: ChecklistStatusEnum | '' | null;
  readonly page?: number;
  /** The columns by which to sort; `orderBy` has the direction of each. */
  readonly columnOrder?: readonly string[] | null;
  readonly orderBy?: readonly ('asc' | 'desc')[] | null;
}

/** A published shipment store by store, as the carrier and head office follow it. */
@Injectable({ providedIn: 'root' })
export class ChecklistSupplierViewService {
  private readonly http = inject(HttpService);

  /** Those of the signed-in carrier. */
  getChecklists(searchKey: string, status: ChecklistStatusEnum | '', page: number): Promise<ChecklistList> {
    return this.http.get('/checklists/supplier/list', {
      page,
      name: searchKey || null,
      status: status || null,
    });
  }

  getStores(checklistId: number, query: StoresQuery = {}): Promise<ShipmentStoreList> {
    return this.http.get(path`/checklists/${checklistId}/all`, {
      ...filterParams(query, query.page),
      status: query.status || null,
      orders: query.columnOrder?.join(),
      ordersValue: query.orderBy?.join(),
    });
  }

  getProgress(checklistId: number): Promise<ChecklistProgress> {
    return this.http.get(path`/checklists/${checklistId}/progress`);
  }

  /** An empty search travels as an empty value. */
  getStoresNotDelivered(
    checklistId: number,
    store: string | null = null,
    page = 1,
  ): Promise<ChecklistStorePage> {
    return this.http.get(path`/checklists/${checklistId}/notDelivered`, { page, store });
  }

  getStoresDelivered(
    checklistId: number,
    query: StoresFilter & Pick<StoresQuery, 'page'> = {},
  ): Promise<ShipmentStoreList> {
    return this.http.get(path`/checklists/${checklistId}/delivered`, filterParams(query, query.page));
  }

  /** Tells the store that its problems have been seen. */
  setToInAnalyse(checklistStoreId: number, page = 1): Promise<unknown> {
    return this.http.put(path`/checklists/stores/${checklistStoreId}/analyze`, {}, { page });
  }

  getItems(
    checklistStoreId: number,
    status: ChecklistStatusEnum | '',
    name: string | null = null,
    page = 1,
  ): Promise<ChecklistStoreItemList> {
    return this.http.get(path`/checklists/stores/${checklistStoreId}/items`, {
      page,
      status: status === ChecklistStatusEnum.ALL ? null : status,
      name: name || null,
    });
  }

  countUnreadItemComments(checklistStoreId: number, itemId: number): Promise<ApiResponse<number>> {
    return this.http.get(path`/checklists/stores/${checklistStoreId}/items/${itemId}/unreadComments`);
  }

  cancelItem(checklistStoreId: number, itemId: number, justification: string): Promise<unknown> {
    return this.http.put(path`/checklists/stores/${checklistStoreId}/items/${itemId}/cancel`, {
      justification,
    });
  }

  /** Schedules a new delivery of lines that had a problem. */
  reenviarItem(checklistStoreId: number, data: ResendRequest): Promise<unknown> {
    return this.http.put(path`/checklists/stores/${checklistStoreId}/resend`, data);
  }
}

/** An empty text is left out, while an empty list travels as an empty value. */
function filterParams({ store, groups, city, state }: StoresFilter, page = 1): object {
  return { page, store: store || null, group: groups?.join(), city: city || null, state: state || null };
}
