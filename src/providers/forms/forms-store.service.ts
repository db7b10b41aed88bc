import { inject, Injectable } from '@angular/core';
import { HttpService } from '@/http-service/http.service';
import type { StoreFormsSummary } from '@/interfaces/forms/checklist-form';

/** Forms as a store answers them. */
@Injectable({ providedIn: 'root' })
export class FormsStoreService {
  private readonly http = inject(HttpService);

  listHomePage(): Promise<StoreFormsSummary> {
    return this.http.get('/formStores/home');
  }
}
