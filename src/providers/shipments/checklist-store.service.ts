import { inject, Injectable } from '@angular/core';
import { HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';
import type { ChecklistRecipients } from '@/interfaces/shipments/checklist';

/** To which stores a shipment goes. The groups from which they are chosen come from `StoreGroupsService`. */
@Injectable({ providedIn: 'root' })
export class ChecklistStoreService {
  private readonly http = inject(HttpService);

  save(checklistId: number, data: ChecklistRecipients): Promise<unknown> {
    return this.http.put(path`/checklists/${checklistId}/stores`, data);
  }
}
