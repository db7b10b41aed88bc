/*
 * Reads one item's comments at one store and adds to them, both at the address that `threadPath`
 * builds: GET for the list, PUT for a new comment.
 */
import { inject, Injectable } from '@angular/core';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';
import type { ChecklistComment } from '@/interfaces/shipments/checklist-comment';

/** The thread on one item line of a store's part. */
@Injectable({ providedIn: 'root' })
export class ChecklistCommentsService {
  private readonly http = inject(HttpService);

  getComments(checklistStoreId: number, itemId: number): Promise<ApiResponse<readonly ChecklistComment[]>> {
    return this.http.get(threadPath(checklistStoreId, itemId));
  }

  /** `image` is a data URL. */
  send(
    checklistStoreId: number,
    itemId: number,
    message: string,
    image: string | null = null,
  ): Promise<ApiResponse<ChecklistComment>> {
    // The body has other names than the parameters: `message` goes as `text` and `image` as
    // `resource`, which is null for a comment without a picture.
    return this.http.put(threadPath(checklistStoreId, itemId), { text: message, resource: image });
  }
}

/**
 * Shared by reading and sending, so that both stay on one thread: (7, 3) gives
 * `/checklists/stores/7/items/3/comments`.
 */
function threadPath(checklistStoreId: number, itemId: number): string {
  return path`/checklists/stores/${checklistStoreId}/items/${itemId}/comments`;
}
