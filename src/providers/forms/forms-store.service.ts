import { inject, Injectable } from '@angular/core';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';
import type { ChecklistForm, StoreFormsSummary } from '@/interfaces/forms/checklist-form';
import type {
  AnswersReport,
  FormAnswer,
  FormAnswerSheet,
  FormEvidenceImage,
  FormHistoryEntry,
  StoredEvidence,
} from '@/interfaces/forms/form-answer-sheet';
import type { FormQuestionEvidence } from '@/interfaces/forms/form-content';

/** The empty text and null say "none", as leaving it out does. */
type OptionalId = number | string | null;

/** Forms as a store answers them. With a `storeId`, head office does so for that store. */
@Injectable({ providedIn: 'root' })
export class FormsStoreService {
  private readonly http = inject(HttpService);

  list(): Promise<ApiResponse<readonly ChecklistForm[]>> {
    return this.http.get('/formStores');
  }

  listHomePage(): Promise<StoreFormsSummary> {
    return this.http.get('/formStores/home');
  }

  /** Refused with 406 while the form cannot be answered. */
  open(formId: number, storeId?: OptionalId, historyId?: OptionalId): Promise<ApiResponse<FormAnswerSheet>> {
    return this.http.get(path`/formStores/${formId}` + segment(storeId), historyQuery(historyId));
  }

  history(formId: number, storeId?: OptionalId): Promise<ApiResponse<readonly FormHistoryEntry[]>> {
    return this.http.get(path`/formStores/${formId}/history/${storeId ?? ''}`);
  }

  saveAnswers(formId: number, answers: readonly FormAnswer[], storeId?: OptionalId): Promise<unknown> {
    return this.http.put(path`/formStores/${formId}` + `${segment(storeId)}/answers`, { answers });
  }

  finish(formId: number, storeId?: OptionalId): Promise<unknown> {
    return this.http.put(path`/formStores/${formId}` + `${segment(storeId)}/finish`, {});
  }

  downloadAwswers(formId: number, storeId?: OptionalId, historyId?: OptionalId): Promise<AnswersReport> {
    const report = path`/formStores/report/${formId}` + `${segment(storeId)}/answers`;
    return this.http.get(report, historyQuery(historyId));
  }

  getEvidenceQuestion(
    formId: number,
    questionId: number,
    storeId?: OptionalId,
  ): Promise<ApiResponse<readonly FormQuestionEvidence[]>> {
    return this.http.get(evidencesPath(formId, questionId, storeId));
  }

  /** Refused with 400 for a file that the server does not take. */
  addEvidenceQuestion(
    formId: number,
    questionId: number,
    imgData: FormEvidenceImage,
    storeId?: OptionalId,
  ): Promise<StoredEvidence> {
    return this.http.put(evidencesPath(formId, questionId, storeId), { imgData });
  }

  /** The server deletes on a GET. */
  removeEvidenceQuestion(evidenceId: number): Promise<unknown> {
    return this.http.get(path`/formStores/delete/${evidenceId}/evidences`);
  }

  /** The server cannot change a photo: one is replaced by removing it and adding another. */
  updateEvidenceQuestion(): Promise<void> {
    return Promise.resolve();
  }
}

function isGiven(id: OptionalId | undefined): id is number | string {
  return (id ?? '') !== '';
}

function segment(storeId: OptionalId | undefined): string {
  return isGiven(storeId) ? path`/${storeId}` : '';
}

function historyQuery(historyId: OptionalId | undefined): object | undefined {
  return isGiven(historyId) ? { historyId } : undefined;
}

function evidencesPath(formId: number, questionId: number, storeId: OptionalId | undefined): string {
  return path`/formStores/${formId}/answer/${questionId}` + `${segment(storeId)}/evidences`;
}
