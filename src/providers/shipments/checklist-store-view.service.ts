import { inject, Injectable } from '@angular/core';
import type { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';
import type { ChecklistStore, ChecklistStoreList } from '@/interfaces/shipments/checklist';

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
}
