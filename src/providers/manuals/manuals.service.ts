import { inject, Injectable } from '@angular/core';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';
import type { Manual } from '@/interfaces/manuals/manual';

/** The server's operations on published manuals. */
@Injectable({ providedIn: 'root' })
export class ManualsService {
  private readonly http = inject(HttpService);

  /** `data` is missing while the manual is not open to the user yet. */
  getManual(manualId: number): Promise<Partial<ApiResponse<Manual>>> {
    return this.http.get(path`/manuals/${manualId}/get`, { device: 'mobile' });
  }

  /** Records that the store has seen the manual; answers the manual as the store now has it. */
  visualize(manualId: number, storeId: number): Promise<ApiResponse<Manual>> {
    return this.http.put(path`/manuals/${manualId}/${storeId}/visualize`, {});
  }
}
