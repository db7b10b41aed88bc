import { inject, Injectable } from '@angular/core';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';
import type { ChecklistStore } from '@/interfaces/shipments/checklist';

/** Shipments as a store receives them. */
@Injectable({ providedIn: 'root' })
export class ChecklistStoreViewService {
  private readonly http = inject(HttpService);

  get(checklistStoreId: number): Promise<ApiResponse<ChecklistStore>> {
    return this.http.get(path`/checklists/stores/${checklistStoreId}`);
  }
}
