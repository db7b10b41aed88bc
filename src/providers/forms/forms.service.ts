/*
 * Fetches how forms are progressing, from the coarse to the fine, with GET requests only and no
 * state of its own. The list gives the forms of one status, the group and user calls give progress
 * rows for one form, and the two store calls give the stores of one group or one user.
 */
import { inject, Injectable } from '@angular/core';
import type { FormStatus } from '@/Enums/forms.enum';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';
import type {
  ChecklistForm,
  FormGroupProgress,
  FormsSummary,
  FormStoreStatus,
} from '@/interfaces/forms/checklist-form';

/** Forms as head office follows them. */
@Injectable({ providedIn: 'root' })
export class FormsService {
  private readonly http = inject(HttpService);

  list(status: FormStatus): Promise<ApiResponse<readonly ChecklistForm[]>> {
    return this.http.get('/forms', { status });
  }

  listHomePage(): Promise<FormsSummary> {
    return this.http.get('/forms/home');
  }

  getGroups(id: number): Promise<ApiResponse<readonly FormGroupProgress[]>> {
    return this.http.get(path`/forms/${id}/groups`);
  }

  getUsers(id: number, role: 'comercial' | 'aprovador'): Promise<ApiResponse<readonly FormGroupProgress[]>> {
    // The path carries the role in capitals: 'comercial' ends as /users/COMERCIAL. The rows have
    // the same type as those of getGroups, so one view can show either.
    return this.http.get(path`/forms/${id}/users/${role.toUpperCase()}`);
  }

  getStoresByGroup(id: number, groupId: number): Promise<ApiResponse<readonly FormStoreStatus[]>> {
    // The stores are what the bare group path answers, whereas those of a user have a storesByUser
    // path.
    return this.http.get(path`/forms/${id}/groups/${groupId}`);
  }

  getStoresByUser(id: number, userId: number): Promise<ApiResponse<readonly FormStoreStatus[]>> {
    return this.http.get(path`/forms/${id}/storesByUser/${userId}`);
  }

  /** `path` is the complete address of a spreadsheet with all answers. */
  export(id: number): Promise<{ readonly path: string }> {
    return this.http.get(path`/forms/${id}/export`);
  }

  /** The address of the hosted dashboard of results, where there is one. */
  urlDash(): Promise<{ readonly data?: string | null }> {
    return this.http.get('/forms/dash');
  }
}
