import { inject, Injectable } from '@angular/core';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import type { CategoryWithSpaces } from '@/interfaces/manuals/manual-space';

/** The lists from which the selection dialogs are filled. */
@Injectable({ providedIn: 'root' })
export class FiltersService {
  private readonly http = inject(HttpService);

  /** The spaces of these manuals; without any, all of the company's. */
  getSpaces(manuals: readonly number[]): Promise<ApiResponse<readonly CategoryWithSpaces[]>> {
    return this.http.post('/spaces/get_filters', { manuals });
  }
}
