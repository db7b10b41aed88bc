import { inject, Injectable } from '@angular/core';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';
import type { Checklist, ChecklistsSummary } from '@/interfaces/shipments/checklist';

/** Shipments as head office writes and follows them. */
@Injectable({ providedIn: 'root' })
export class ChecklistService {
  private readonly http = inject(HttpService);

  getChecklistsHomePage(): Promise<ChecklistsSummary> {
    return this.http.get('/checklists/home');
  }

  get(id: number): Promise<ApiResponse<Checklist>> {
    return this.http.get(path`/checklists/${id}`);
  }
}
