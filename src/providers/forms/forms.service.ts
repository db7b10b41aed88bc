import { inject, Injectable } from '@angular/core';
import { HttpService } from '@/http-service/http.service';
import type { FormsSummary } from '@/interfaces/forms/checklist-form';

/** Forms as head office follows them. */
@Injectable({ providedIn: 'root' })
export class FormsService {
  private readonly http = inject(HttpService);

  listHomePage(): Promise<FormsSummary> {
    return this.http.get('/forms/home');
  }
}
