import { inject, Injectable } from '@angular/core';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';
import { unlessGone } from '@/http-service/unless-gone';
import type { CompanyUserList } from '@/interfaces/segments/company-user-row';
import type { SegmentDraft, SegmentProgress, SegmentRecord } from '@/interfaces/segments/segment-records';

type Ids = readonly number[];

/** The server sends it with or without the common wrapping. */
export type SegmentList = ApiResponse<readonly SegmentRecord[]> | readonly SegmentRecord[];

export function segmentsIn(answer: SegmentList): readonly SegmentRecord[] {
  return 'data' in answer ? answer.data : answer;
}

/** The server's operations on the company's tree of segments, and on what is tagged with them. */
@Injectable({ providedIn: 'root' })
export class SegmentationService {
  private readonly http = inject(HttpService);

  create(data: SegmentDraft): Promise<{ readonly segmentation: SegmentRecord }> {
    return this.http.post('/segmentations', data);
  }

  update(id: number, data: SegmentRecord): Promise<unknown> {
    return this.http.put(path`/segmentations/${id}`, data);
  }

  delete(id: number): Promise<unknown> {
    return unlessGone(() => this.http.delete(path`/segmentations/${id}`));
  }

  /** `filters` is a query as `SegmentationUtils.formatterFilters` writes it. */
  list(filters: string): Promise<SegmentList> {
    return this.http.get(`/segmentations${filters}`);
  }

  getUsers(
    segmentationId: number | null,
    search: string,
    page: number,
    order?: string,
  ): Promise<CompanyUserList> {
    return this.http.get('/users', { page, q: search, sort: order, segmentationId });
  }

  /** Attaches every one of the users to every one of the segments. `currentId` is the segment that was edited. */
  saveUsers(segmentation: Ids, users: Ids, currentId?: number): Promise<unknown> {
    return this.http.post('/segmentations_users', attachment(segmentation, users, currentId));
  }

  deleteUsers(segmentation: Ids, users: Ids, currentId?: number): Promise<unknown> {
    return this.http.delete('/segmentations_users', attachment(segmentation, users, currentId));
  }

  /** The ids of the segments with which a manual is tagged. */
  listSegmentationManual(idManual: number): Promise<Ids> {
    return this.http.get('/segmentations_manuals', { ids_manual: idManual });
  }

  /** Adds to the tags that the manual has. */
  saveSegmentationManual(manualIds: number, segmentationIds: Ids): Promise<unknown> {
    return this.http.post('/segmentations_manuals', {
      ids_manual: manualIds,
      ids_segmentation: segmentationIds,
    });
  }

  deleteSegmentationManual(manualIds: number, segmentationIds: Ids): Promise<unknown> {
    return this.http.delete('/segmentations_manuals', {
      ids_manual: manualIds,
      ids_segmentation: segmentationIds,
    });
  }

  listSegmentationSpace(idSpaces: number): Promise<Ids> {
    return this.http.get('/segmentations_spaces', { ids_spaces: idSpaces });
  }

  saveSegmentationSpace(idSpaces: number, manualId: number, segmentationIds: Ids): Promise<unknown> {
    return this.http.post('/segmentations_spaces', {
      ids_spaces: idSpaces,
      ids_segmentation: segmentationIds,
      ids_manual: manualId,
    });
  }

  deleteSegmentationSpace(idSpaces: number, segmentationIds: Ids): Promise<unknown> {
    return this.http.delete('/segmentations_spaces', {
      ids_spaces: idSpaces,
      ids_segmentation: segmentationIds,
    });
  }

  /** The tree, with the progress of each segment's manuals. */
  listSegmentationFilter(): Promise<readonly SegmentProgress[]> {
    return this.http.get('/manuals/segmentation');
  }

  /** The progress of the manuals that carry no segment. */
  listSegmentationNot(): Promise<SegmentProgress> {
    return this.http.get('/manuals/notSegmentation');
  }
}

function attachment(segmentation: Ids, users: Ids, currentId: number | null = null) {
  return { ids_user: users.join(), id_current: currentId, ids_segmentation: segmentation.join() };
}
