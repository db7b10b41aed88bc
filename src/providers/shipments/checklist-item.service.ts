import { inject, Injectable } from '@angular/core';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';
import { recordOf } from '@/http-service/record-of';
import { repeatable } from '@/http-service/repeatable';
import { unlessGone } from '@/http-service/unless-gone';
import type { ChecklistItem, ChecklistItemDraft, DetailPhoto } from '@/interfaces/shipments/checklist-item';

type Items = ApiResponse<readonly ChecklistItem[]>;

/** The company's library of materials, and which of them a shipment holds. */
@Injectable({ providedIn: 'root' })
export class ChecklistItemService {
  private readonly http = inject(HttpService);

  /** The whole library. */
  getItems(): Promise<Items> {
    return this.http.get('/checklists/items');
  }

  getChecklistItems(checklistId: number): Promise<Items> {
    return this.http.get(path`/checklists/${checklistId}/items`);
  }

  get(id: number): Promise<ApiResponse<ChecklistItem>> {
    return this.http.get(path`/checklists/items/${id}`);
  }

  /** A name is taken when an item comes back for it. */
  getChecklistItemsValid(query: { readonly name?: string } = {}): Promise<Items> {
    return this.http.get('/checklists/items', query);
  }

  create(data: ChecklistItemDraft): Promise<ApiResponse<ChecklistItem>> {
    return this.http.post('/checklists/items', data);
  }

  update(itemId: number, data: ChecklistItemDraft): Promise<ApiResponse<ChecklistItem>> {
    return this.http.put(path`/checklists/items/${itemId}`, data);
  }

  remove(id: number): Promise<unknown> {
    return unlessGone(() => this.http.delete(path`/checklists/items/${id}`));
  }

  /**
   * `marks` says by an item's id whether the shipment is to hold it. The request replaces the whole list, so that is read
   * right before: others may have changed it.
   */
  async associateItensToChecklist(
    checklistId: number,
    marks: ReadonlyMap<number, boolean>,
  ): Promise<unknown> {
    const held = recordOf(await this.getChecklistItems(checklistId)).map(({ id }) => id);
    const items = new Set([...held, ...marks.keys()].filter((id) => marks.get(id) ?? true));
    return repeatable(() => this.http.put(path`/checklists/${checklistId}/items`, { items: [...items] }));
  }

  /** `resource` is the photo as a data URL. */
  addDetailPhoto(
    itemId: number,
    data: { readonly observation: string; readonly resource: string },
  ): Promise<ApiResponse<DetailPhoto>> {
    return this.http.put(path`/checklists/items/${itemId}/details`, data);
  }

  updateDetailPhoto(id: number, data: Pick<DetailPhoto, 'observation'>): Promise<unknown> {
    return this.http.put(path`/checklists/details/${id}`, data);
  }

  removeDetailPhoto(id: number): Promise<unknown> {
    return unlessGone(() => this.http.delete(path`/checklists/details/${id}`));
  }
}
