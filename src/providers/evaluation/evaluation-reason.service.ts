/*
 * Reads and maintains evaluation reasons over HTTP, keeping no list of its own. A screen that
 * needs the reasons for one action asks by type, while the admin list can be searched. After a
 * change the caller has to fetch the list again, since the changing calls promise no typed result.
 */
import { inject, Injectable } from '@angular/core';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';
import { unlessGone } from '@/http-service/unless-gone';
import type { EvaluationAction, EvaluationReason } from '@/interfaces/evaluation/reasons';

/** The company's reasons for approving with reservation and for rejecting. */
@Injectable({ providedIn: 'root' })
export class EvaluationReasonService {
  private readonly http = inject(HttpService);

  getEvaluationReasons(type: EvaluationAction): Promise<ApiResponse<readonly EvaluationReason[]>> {
    return this.http.get(path`/evaluationReasons/${type}`);
  }

  /** Those of both types. */
  getEvaluationReasonsAdmin(search?: string | null): Promise<ApiResponse<readonly EvaluationReason[]>> {
    // Null and undefined both become the empty text, so the search key is present in each request.
    return this.http.get('/evaluationReasons/admin', { search: search ?? '' });
  }

  createEvaluationReason(type: EvaluationAction, description: string, weight: number): Promise<unknown> {
    return this.http.post('/evaluationReasons', { type, description, weight });
  }

  editEvaluationReason(reasonId: number, description: string, weight: number): Promise<unknown> {
    // The type is not part of the body: unlike description and weight, it is given only at
    // creation.
    return this.http.put(path`/evaluationReasons/${reasonId}`, { description, weight });
  }

  deleteEvaluationReason(reasonId: number): Promise<unknown> {
    return unlessGone(() => this.http.delete(path`/evaluationReasons/${reasonId}`));
  }
}
