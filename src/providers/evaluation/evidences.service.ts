import { inject, Injectable } from '@angular/core';
import { AS_MOBILE } from '@/http-service/device';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';
import { unlessGone } from '@/http-service/unless-gone';
import type { DrawnPhoto, EvaluationRequest } from '@/interfaces/evaluation/evaluation-request';
import type { EvaluationAction, NotApplyReason } from '@/interfaces/evaluation/reasons';
import type { Evidence, NotApplyAnswer } from '@/interfaces/manuals/evidence';

/** Notifications bring ids as texts. */
type Id = number | string;

/**
 * The answers of stores to the tasks of a manual, their evaluation, and the company's reasons why a task does not
 * apply. Photos travel as data URLs.
 */
@Injectable({ providedIn: 'root' })
export class EvidencesService {
  private readonly http = inject(HttpService);

  /** Those from which a store chooses. */
  getReasonsNotApply(): Promise<ApiResponse<readonly NotApplyReason[]>> {
    return this.http.get('/reasons/list', AS_MOBILE);
  }

  /** `ignoreOthers` leaves out those that ask the store for words of its own. */
  getReasonsNotApplyByCompany(
    companyId: Id,
    { ignoreOthers = false } = {},
  ): Promise<ApiResponse<readonly NotApplyReason[]>> {
    return this.http.get(
      path`/reasons/${companyId}/list`,
      ignoreOthers ? { ignoreOthers: 'true' } : undefined,
    );
  }

  /** An answer without `count` means none. */
  countReasonsNotApplyByCompany(companyId: Id): Promise<{ readonly count?: number }> {
    return this.http.get(path`/reasons/${companyId}/count`, AS_MOBILE);
  }

  addReasonsNotApply(companyId: Id, name: string): Promise<unknown> {
    return this.http.post('/reasons/add', { company_id: companyId, name, others: false });
  }

  editReasonsNotApply(companyId: Id, notApplyId: Id, name: string): Promise<unknown> {
    return this.http.put(path`/reasons/${notApplyId}/${companyId}/edit`, { name, others: false }, AS_MOBILE);
  }

  deleteReasonsNotApply(companyId: Id, notApplyId: Id): Promise<unknown> {
    return unlessGone(() => this.http.delete(path`/reasons/${notApplyId}/${companyId}/delete`));
  }

  sendEvidence(storeId: Id, resourceId: Id, base64Image: string): Promise<ApiResponse<Evidence>> {
    return this.http.post(path`/evidences/${storeId}/${resourceId}/add`, { resource: base64Image });
  }

  changeEvidence(evidenceId: Id, base64Image: string): Promise<ApiResponse<Evidence>> {
    return this.http.put(path`/evidences/${evidenceId}/edit`, { resource: base64Image });
  }

  removeEvidence(evidenceId: Id): Promise<unknown> {
    return this.http.delete(path`/evidences/${evidenceId}/remove`);
  }

  sendNotApply(
    storeId: Id,
    resourceId: Id,
    { reasons, notice }: NotApplyAnswer,
  ): Promise<ApiResponse<Evidence>> {
    return this.http.post(path`/evidences/${storeId}/${resourceId}/addNotApplyNew`, { reasons, notice });
  }

  removeNotApply(evidenceId: Id): Promise<unknown> {
    return this.http.delete(path`/evidences/${evidenceId}/removeNotApply`);
  }

  /** Evaluates an answer. One that is evaluated already is undone first, by the caller. */
  toggleApproveEvidence(
    evidenceId: Id,
    action: EvaluationAction,
    comment: string | null,
    reasons: readonly number[] = [],
  ): Promise<ApiResponse<Evidence>> {
    const evaluation: EvaluationRequest = { action, comment: comment || null, reasons };
    return this.http.put(path`/evidences/${evidenceId}/approveNew`, evaluation);
  }

  undoToggleApproveEvidence(evidenceId: Id): Promise<ApiResponse<Evidence>> {
    return this.http.put(path`/evidences/${evidenceId}/undo`, {});
  }

  /** Puts the photo on which the evaluator has drawn in place of the store's. */
  changeEvidenceDrawing(evidenceId: Id, base64Image: string): Promise<{ readonly media: DrawnPhoto }> {
    return this.http.put(path`/evidences/${evidenceId}/editDrawing`, { resource: base64Image });
  }

  /** Stars, from 1 to 5; 0 takes them away. */
  vote(evidenceId: Id, voteNumber: number): Promise<unknown> {
    return this.http.put(path`/evidences/${evidenceId}/${voteNumber}/vote`, {});
  }

  /** Marks a photo as a favourite, or takes the mark away. */
  favoriteEvidence(evidenceId: Id): Promise<unknown> {
    return this.http.put(path`/evidences/${evidenceId}/favorite`, {});
  }
}
