/*
 * Lets a store list its shipments, open its part of one, search the items and report how each was
 * received. Two kinds of id occur: `checklistStoreId` stands for the store's part of a shipment,
 * and `itemId` for a line within it. Empty filters become null, which leaves them out of the
 * query. The present status of a line is not requested separately but taken from the end of its
 * history.
 */
import { inject, Injectable } from '@angular/core';
import type { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';
import { recordOf } from '@/http-service/record-of';
import type { ChecklistStore, ChecklistStoreList } from '@/interfaces/shipments/checklist-store';
import type {
  ChecklistItemStatus,
  ChecklistStoreItemList,
  ItemReceipt,
} from '@/interfaces/shipments/checklist-store-item';

/**
 * Leading blanks and one sign are allowed, and what follows the first digit does not matter: "12A"
 * and " -3" match, "A12" does not.
 */
const BEGINS_WITH_NUMBER = /^\s*[+-]?\d/;

/** Shipments as a store receives them. */
@Injectable({ providedIn: 'root' })
export class ChecklistStoreViewService {
  private readonly http = inject(HttpService);

  getChecklists(
    searchKey: string,
    status: ChecklistStatusEnum | '',
    page: number,
  ): Promise<ChecklistStoreList> {
    return this.http.get('/checklists/byStore', { page, name: searchKey || null, status: status || null });
  }

  get(checklistStoreId: number): Promise<ApiResponse<ChecklistStore>> {
    return this.http.get(path`/checklists/stores/${checklistStoreId}`);
  }

  /** A search that begins with a number looks for an item's code, any other for its name. */
  getItems(
    checklistStoreId: number,
    searchKey: string,
    status: ChecklistStatusEnum | '' | null,
    page = 1,
  ): Promise<ChecklistStoreItemList> {
    // The computed key puts either `code` or `name` into the query, not both: "12A" gives
    // `code=12A`, "A12" gives `name=A12`. An empty search fails the pattern and becomes a null
    // `name`, so neither is sent.
    return this.http.get(path`/checklists/stores/${checklistStoreId}/items`, {
      page,
      [BEGINS_WITH_NUMBER.test(searchKey) ? 'code' : 'name']: searchKey || null,
      status: status || null,
    });
  }

  updateItemStatus(checklistStoreId: number, itemId: number, status: ItemReceipt): Promise<unknown> {
    return this.http.put(path`/checklists/stores/${checklistStoreId}/items/${itemId}/status`, status);
  }

  /** The line's history; the present status comes last. */
  getStatus(checklistStoreId: number, itemId: number): Promise<ApiResponse<readonly ChecklistItemStatus[]>> {
    return this.http.get(path`/checklists/stores/${checklistStoreId}/items/${itemId}/status`);
  }

  /**
   * Relies on the history's order, as it takes the last entry. An empty history gives undefined.
   */
  async getLastStatus(checklistStoreId: number, itemId: number): Promise<ChecklistItemStatus | undefined> {
    return recordOf(await this.getStatus(checklistStoreId, itemId)).at(-1);
  }
}
