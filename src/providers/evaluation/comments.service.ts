/*
 * Reads, counts and extends comment threads over HTTP, where a thread is addressed by an evidence
 * id, or by a resource id together with a store id. Reads and counts go out with AS_MOBILE. Both
 * send methods build the path of their thread and hand it to one private method, which shapes the
 * body. Nothing is kept between calls, so a caller adds the returned comment to its own list or
 * fetches the thread again.
 */
import { inject, Injectable } from '@angular/core';
import { AS_MOBILE } from '@/http-service/device';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';
import type { CommentSummary, EvidenceComment } from '@/interfaces/evaluation/evidence-comment';

/** The threads that head office and a store share: that of one answer, and that of one task in that store. */
@Injectable({ providedIn: 'root' })
export class CommentsService {
  private readonly http = inject(HttpService);

  getCommentsEvidence(evidenceId: number): Promise<ApiResponse<readonly EvidenceComment[]>> {
    return this.http.get(path`/evidencecomment/${evidenceId}`, AS_MOBILE);
  }

  getCommentsResource(resourceId: number, storeId: number): Promise<ApiResponse<readonly EvidenceComment[]>> {
    return this.http.get(path`/resourcecomments/${resourceId}/${storeId}`, AS_MOBILE);
  }

  /** `photo` is a data URL. */
  sendCommentEvidence(
    evidenceId: number,
    text: string,
    photo: string | null,
  ): Promise<ApiResponse<EvidenceComment>> {
    return this.post(path`/evidencecomment/${evidenceId}`, text, photo);
  }

  sendCommentResource(
    resourceId: number,
    storeId: number,
    text: string,
    photo: string | null,
  ): Promise<ApiResponse<EvidenceComment>> {
    return this.post(path`/resourcecomments/${resourceId}/${storeId}`, text, photo);
  }

  getQuantityCommentsEvidence(evidenceId: number): Promise<ApiResponse<CommentSummary>> {
    return this.http.get(path`/evidencecomment/${evidenceId}/qtdComment`, AS_MOBILE);
  }

  getQuantityCommentsResource(resourceId: number, storeId: number): Promise<ApiResponse<CommentSummary>> {
    return this.http.get(path`/resourcecomments/${resourceId}/${storeId}/qtdComment`, AS_MOBILE);
  }

  private post(thread: string, text: string, photo: string | null): Promise<ApiResponse<EvidenceComment>> {
    // An empty text becomes null, so a comment with only a photo goes out as { comment: null,
    // resource: photo }. A text of spaces is not empty and is sent as it stands.
    return this.http.post(thread, { comment: text || null, resource: photo });
  }
}
