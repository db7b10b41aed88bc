/*
 * Gives stores and head office their requests on written manuals: reading them, moving them
 * between the store and its reviewers, following progress, and browsing the photo gallery. Most of
 * the methods pass the server's answer on untouched. The gallery lists are the exception: they
 * wait for the raw rows and let ManualUtils map them for the signed-in user before the caller sees
 * them. The service stores nothing, so page, filter and user id come in with each call that needs
 * them.
 */
import { inject, Injectable } from '@angular/core';
import { AS_MOBILE } from '@/http-service/device';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';
import { unlessGone } from '@/http-service/unless-gone';
import type { GalleryMedia, GallerySpaceRow } from '@/interfaces/gallery/gallery-media';
import type { GalleryReactions, ServerGalleryRow } from '@/interfaces/gallery/server-media';
import type { DailyProgressReportRequest } from '@/interfaces/manuals/daily-progress-report';
import type { Manual, ManualList } from '@/interfaces/manuals/manual';
import type {
  ManualGroupCounters,
  ManualProgressRow,
  ManualStoreRow,
  StoreGrouping,
} from '@/interfaces/manuals/manual-follow-up';
import type { ManualResource } from '@/interfaces/manuals/manual-resource';
import type { ManualStoreSpace, ManualStoreSpaces } from '@/interfaces/manuals/manual-store-space';
import type {
  ManualStatusCode,
  ManualStoreStatusCode,
  SpaceStatusCode,
} from '@/interfaces/manuals/status-codes';
import type { Pagination, PagingMeta } from '@/interfaces/paging-meta';
import type { Status } from '@/interfaces/status';
import { ManualUtils } from '@/util/manuals/manual-utils';

/**
 * Gallery rows as the server sends them, before ManualUtils maps them.
 */
type GalleryAnswer = ApiResponse<readonly ServerGalleryRow[]>;

/**
 * The answer of getStores and getStoresBy. The paging data comes either directly in `meta` or one
 * level deeper under `pagination`, so a reader has to tell the two shapes apart first.
 */
interface StoreRows {
  readonly data: readonly ManualStoreRow[];
  readonly meta: PagingMeta | { readonly pagination: Pagination };
}

/**
 * What getMedias looks for. The two ids form the path and are required; the rest narrows the
 * result.
 */
interface MediaRequest {
  readonly manualId: number;
  readonly spaceId: number;
  readonly search?: string | null;
  readonly size?: number | null;
  readonly page?: number | null;
}

/** The server's operations on manuals that are written: executing, following and admiring them. */
@Injectable({ providedIn: 'root' })
export class ManualsService {
  private readonly http = inject(HttpService);

  /** `data` is missing while the manual is not open to the user yet. */
  getManual(manualId: number): Promise<Partial<ApiResponse<Manual>>> {
    return this.http.get(path`/manuals/${manualId}/get`, AS_MOBILE);
  }

  /** Has the daily progress report written. */
  getReport(filters: DailyProgressReportRequest): Promise<ApiResponse<{ readonly url: string }>> {
    return this.http.post('/manuals/generate_report', filters);
  }

  /** Ends the review of one store. */
  sendManualToStore(manualId: number, storeId: number): Promise<unknown> {
    return this.http.put(path`/manuals/${manualId}/${storeId}/sendToStore`, {});
  }

  sendManualToApprove(manualId: number, storeId: number): Promise<unknown> {
    // Takes the same ids in the same order as sendManualToStore, and its path differs in the last
    // segment alone: send instead of sendToStore.
    return this.http.put(path`/manuals/${manualId}/${storeId}/send`, {});
  }

  /** The tasks of one store's space. */
  getResources(spaceId: number): Promise<ApiResponse<readonly ManualResource[]>> {
    return this.http.get(path`/storespaces/${spaceId}/resources`, AS_MOBILE);
  }

  getStoreSpaceStatus(manualStoreSpaceId: number): Promise<ApiResponse<Status<SpaceStatusCode>>> {
    // The id belongs to one store's space within a manual, the same kind that getResources puts
    // after /storespaces.
    return this.http.get(path`/storespaces/${manualStoreSpaceId}/status`);
  }

  /** `store` is a search text. */
  getStores(
    manualId: number,
    status: string | readonly string[] | null,
    page: number,
    store?: string | null,
  ): Promise<StoreRows> {
    // The spread stands first, so the keys written after it win over any of the same name. An
    // empty search text is sent as null, just like a missing one.
    return this.http.get(path`/manuals/${manualId}/listStoreStatus`, {
      ...AS_MOBILE,
      status,
      page,
      store: store || null,
    });
  }

  /** With `active` "1" the chosen alternative of each dynamic execution stands among the ordinary spaces. */
  getSpaces(
    manualId: number,
    storeId: number,
    status: string | readonly string[] | null,
    active: '0' | '1' = '0',
  ): Promise<ManualStoreSpaces> {
    // A caller that leaves `active` out asks with '0'. The flag is a text, not a number or
    // boolean.
    return this.http.get(path`/storespaces/${manualId}/${storeId}/list`, { ...AS_MOBILE, status, active });
  }

  getStatus(manualId: number, storeId: number): Promise<ApiResponse<Status<ManualStoreStatusCode>>> {
    return this.http.get(path`/manuals/${manualId}/${storeId}/status`, AS_MOBILE);
  }

  delete(manualId: number): Promise<unknown> {
    return unlessGone(() => this.http.delete(path`/manuals/${manualId}`));
  }

  /** Records that the store has seen the manual; answers the manual as the store now has it. */
  visualize(manualId: number, storeId: number): Promise<ApiResponse<Manual>> {
    return this.http.put(path`/manuals/${manualId}/${storeId}/visualize`, {});
  }

  getManuals(
    status: ManualStatusCode = 'AT',
    page = 1,
    search: string | null = null,
    home: '' | '/home' = '',
    showRecurrenceFirst = false,
    segmentationId: number | string | null = '',
  ): Promise<ManualList> {
    // `home` is either empty or '/home' with its own slash, so it is joined as a piece of the
    // path: /manuals or /manuals/home. Empty values are not treated alike: a null segmentationId
    // becomes the empty text, while an empty search and a false showRecurrenceFirst become null.
    return this.http.get(`/manuals${home}`, {
      ...AS_MOBILE,
      status,
      page,
      segmentationId: segmentationId ?? '',
      name: search || null,
      recurrence: showRecurrenceFirst || null,
    });
  }

  /** The stores of a manual: all, or those of one group, commercial user or supervisor. */
  getStoresBy(
    by: 'All' | StoreGrouping,
    byId: number | null,
    manualId: number,
    status: string | null,
    page: number,
    search: string | null = null,
  ): Promise<StoreRows> {
    // Without a status, null or empty, the list of all stores has a path of its own. This choice
    // counts only when `by` is 'All'.
    const all = status ? '/listStoreStatus' : '/listStoreStatusAll';
    // For a grouping, its name completes the segment after storesBy and the id follows. A null id
    // leaves that last segment empty, so callers pass null only together with 'All'.
    const list = by === 'All' ? all : path`/storesBy${by}/${byId ?? ''}`;
    // `list` already holds slashes and is a piece of path, not a value to fill in, so it is
    // appended outside the template.
    return this.http.get(path`/manuals/${manualId}` + list, { status, page, search: search || null });
  }

  getByGroups(manualId: number): Promise<ApiResponse<readonly ManualProgressRow[]>> {
    return this.http.get(path`/manuals/${manualId}/byGroup`);
  }

  getBySupervisor(manualId: number): Promise<ApiResponse<readonly ManualProgressRow[]>> {
    return this.http.get(path`/manuals/${manualId}/bySupervisor`);
  }

  getByCommercial(manualId: number): Promise<ApiResponse<readonly ManualProgressRow[]>> {
    return this.http.get(path`/manuals/${manualId}/byCommercial`);
  }

  getDataByGroup(manualId: number, groupId: number): Promise<ApiResponse<ManualGroupCounters>> {
    return this.http.get(path`/manuals/${manualId}/dataByGroup/${groupId}`);
  }

  /** Chooses an alternative of a dynamic execution, and answers it. */
  changeActiveDynamicSpace(
    dynamicSpaceId: number,
    manualStoreSpaceId: number,
  ): Promise<ApiResponse<ManualStoreSpace>> {
    // The alternative stands in the path, and the body says in which store's space it is to be
    // used.
    return this.http.put(path`/dynamicspaces/${dynamicSpaceId}/change`, { manualStoreSpaceId });
  }

  /** Answers the copy. */
  duplicate(manualId: number): Promise<ApiResponse<Manual>> {
    // Although this is a GET, it asks for a new manual, so it must not be repeated or loaded ahead
    // like a plain read.
    return this.http.get(path`/manuals/${manualId}/clone`);
  }

  /** `userId` is the signed-in user's, here and below; it tells their own photos and is not sent. */
  async getGalleryTop10(manualId: number, userId: number): Promise<ApiResponse<readonly GalleryMedia[]>> {
    const answer = await this.http.get<GalleryAnswer>(path`/views/top/likes/${manualId}`);
    // The spread keeps whatever else the answer holds, and `data` after it replaces the raw rows.
    // In the reverse order the raw rows would overwrite the mapped ones.
    return { ...answer, data: ManualUtils.mapGalleryTop10(answer, userId) };
  }

  async getGallerySpaces(
    manualId: number,
    userId: number,
    page = 1,
  ): Promise<ApiResponse<readonly GallerySpaceRow[]>> {
    // Only this list of spaces is asked for by page; the top ten takes none.
    const answer = await this.http.get<GalleryAnswer>(path`/views/spaces/like/${manualId}`, { page });
    return { ...answer, data: ManualUtils.mapGallery(answer, userId) };
  }

  /** Also records that the photo was seen. */
  registerLike(mediaId: number, like: boolean): Promise<unknown> {
    // `like` false is sent as well, so one call serves both for giving a like and for taking it
    // back.
    return this.http.post(path`/views/add/${mediaId}`, { likes: like });
  }

  getReactions(
    resourcesId: number,
    view: 'like' | 'visualized' | '' | null = null,
    page: number | null = null,
  ): Promise<GalleryReactions> {
    // An empty view and page 0 both turn into null, the same as when they are left out. Pages
    // therefore count from 1.
    return this.http.get(path`/views/reaction/${resourcesId}`, { view: view || null, page: page || null });
  }

  async getMedias(
    { manualId, spaceId, search, size, page }: MediaRequest,
    userId: number,
  ): Promise<ApiResponse<readonly GalleryMedia[]>> {
    // Empty text and 0 become null here, so { search: '', size: 20, page: 0 } is sent as null, 20
    // and null.
    const query = { search: search || null, size: size || null, page: page || null };
    const answer = await this.http.get<GalleryAnswer>(
      path`/views/spaces/medias/${manualId}/${spaceId}`,
      query,
    );
    // This list has its own mapper, although the raw rows have the same type as in the two lists
    // above.
    return { ...answer, data: ManualUtils.mapMediaGallery(answer, userId) };
  }

  /** The file's address and the name to save it under. */
  getReportFiveStarts(manualId: number): Promise<{ readonly path: string; readonly fileName: string }> {
    return this.http.get(path`/report/practical/stars/${manualId}`);
  }
}
