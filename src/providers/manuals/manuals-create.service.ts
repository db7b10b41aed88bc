/*
 * Carries out the steps of writing a manual, each as its own request, and keeps no draft in
 * memory. The save call comes first for a new manual, because its answer holds the id that the
 * calls for recipients, attachments, spaces and photos put in their paths. Within a manual, tasks
 * hang on a space and detail photos on a task, so those ids have to exist as well. Results are
 * passed on as the server gives them, and failures reach the caller unless unlessGone deals with
 * them.
 */
import { inject, Injectable } from '@angular/core';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';
import { unlessGone } from '@/http-service/unless-gone';
import type { DynamicSpace } from '@/interfaces/manuals/dynamic-space';
import type { Manual } from '@/interfaces/manuals/manual';
import type { NewManualAttachment } from '@/interfaces/manuals/manual-attachment';
import type { ManualDraft } from '@/interfaces/manuals/manual-draft';
import type { AuthoredResource, NewResource, ResourceChange } from '@/interfaces/manuals/manual-resource';
import type {
  ManualSpace,
  SpaceCategory,
  SpaceGroup,
  SpaceInManual,
} from '@/interfaces/manuals/manual-space';
import type { RecurrenceModel } from '@/interfaces/manuals/recurrence-model';
import type {
  NewResourceDetail,
  ResourceDetail,
  ResourceDetailChange,
} from '@/interfaces/manuals/resource-detail';

/**
 * Shortens the return types below: a promise of the server's envelope around T.
 */
type Answer<T> = Promise<ApiResponse<T>>;

/** A store or a group; `active` 1 marks a recipient of the manual. */
interface Recipient {
  readonly id: number;
  readonly active: 0 | 1;
}

/** The server's operations for writing a manual. */
@Injectable({ providedIn: 'root' })
export class ManualsCreateService {
  private readonly http = inject(HttpService);

  publish(manualId: number): Promise<unknown> {
    return this.http.put(path`/manuals/${manualId}/publish`, {});
  }

  getManual(manualId: number): Answer<Manual> {
    return this.http.get(path`/manuals/${manualId}`);
  }

  addRemoveStores(manualId: number, storeId: number, status: number | string): Promise<unknown> {
    // The status is the last segment of the path and the body stays empty. All ids here are plain
    // numbers, so swapped arguments would compile and address another store.
    return this.http.put(path`/manuals/${manualId}/stores/${storeId}/${status}`, {});
  }

  addRemoveGroup(manualId: number, groupId: number, status: number | string): Promise<unknown> {
    return this.http.put(path`/manuals/${manualId}/groups/${groupId}/${status}`, {});
  }

  removeAtt(manualId: number, attId: number): Promise<unknown> {
    // The request is wrapped in a function so that unlessGone starts it and sees its failure. A
    // promise created beforehand would already be running.
    return unlessGone(() => this.http.delete(path`/manuals/${manualId}/attach/${attId}`));
  }

  /** Fails with 406 for a file that is too large. */
  postAtt(
    manualId: number,
    data: NewManualAttachment,
  ): Answer<{ readonly id: number; readonly resourceDisplay: string }> {
    return this.http.post(path`/manuals/${manualId}/attach`, data);
  }

  /** Creates the manual, or changes the one whose id the draft has. */
  save(data: ManualDraft): Answer<Pick<Manual, 'id' | 'status'>> {
    // One POST serves both cases, so a caller has to put the returned id into its draft after the
    // first save; a second save without it asks for another manual.
    return this.http.post('/manuals', data);
  }

  removeDetailPhoto(resourceDetailId: number): Promise<unknown> {
    // The detail's own id is enough here, whereas adding or changing one needs the manual, space
    // and task in the path too.
    return unlessGone(() =>
      this.http.delete(path`/resourcedetail/space/resources/details/${resourceDetailId}`),
    );
  }

  updateDetailPhoto(
    manualId: number,
    spaceId: number,
    resourceId: number,
    resourceDetailId: number,
    photo: ResourceDetailChange,
  ): Answer<Pick<ResourceDetail, 'image'>> {
    // The path nests from the outside in: manual, space, task, detail. The parameters follow the
    // same order, which matters because all four are numbers.
    return this.http.put(
      path`/resourcedetail/${manualId}/space/${spaceId}/resources/${resourceId}/details/${resourceDetailId}`,
      photo,
    );
  }

  /** Fails with 400 for a type of file that is not supported. */
  addDetailPhoto(
    manualId: number,
    spaceId: number,
    resourceId: number,
    photo: NewResourceDetail,
  ): Answer<Pick<ResourceDetail, 'id'>> {
    return this.http.post(
      path`/resourcedetail/${manualId}/space/${spaceId}/resources/${resourceId}/details`,
      photo,
    );
  }

  removeMainPhoto(photoId: number): Promise<unknown> {
    return unlessGone(() => this.http.delete(path`/manuals/space/resources/${photoId}`));
  }

  updateMainPhoto(
    manualId: number,
    spaceId: number,
    photo: ResourceChange,
  ): Answer<Pick<AuthoredResource, 'image' | 'orientation'>> {
    // The task's id is taken from the change itself rather than from a parameter, so path and body
    // cannot name different tasks.
    return this.http.put(path`/manuals/${manualId}/space/${spaceId}/resources/${photo.id}`, photo);
  }

  /** Fails with 400 for a type of file that is not supported. */
  addMainPhoto(
    manualId: number,
    spaceId: number,
    photo: NewResource,
  ): Answer<Pick<AuthoredResource, 'id' | 'image'>> {
    return this.http.post(path`/manuals/${manualId}/space/${spaceId}/resources`, photo);
  }

  addSpacesInCategory(categoryId: number, spaceId: number): Promise<unknown> {
    return this.http.post('/categories/save_space', { categoryId, spaceId });
  }

  /** Fails with 406 where a space of that name exists. */
  createNewSpace(newSpaceName: string): Answer<ManualSpace> {
    // Outer spaces are cut off, so ' Window ' is sent as 'Window'. A name of spaces alone becomes
    // the empty text and is still sent, so a caller that wants to prevent that checks beforehand.
    return this.http.post('/spacetypes', { spaceName: newSpaceName.trim() });
  }

  /** `dynamic` names a dynamic execution that the server has deleted with the space. */
  removeSpaceInManual(
    manualId: number,
    spaceId: number,
  ): Promise<ApiResponse<{ readonly dynamic?: number | '' }> | undefined> {
    // The result may be undefined, and `dynamic` may be missing or the empty text. A caller has to
    // rule out all three before it uses the id to drop a dynamic execution from its own list.
    return unlessGone(() => this.http.delete(path`/manuals/${manualId}/space/${spaceId}`));
  }

  /** A task that is not stored yet has the empty text for its id. */
  reorderPhotosSpace(
    manualId: number,
    spaceId: number,
    resourcesIds: readonly (number | '')[],
  ): Promise<unknown> {
    // The same order is sent twice, as a bare list and as pairs with a position counted from 0.
    // For [7, '', 9] `order` holds 7 at 0, the empty text at 1 and 9 at 2. Tasks without an id can
    // be told apart by their position alone, so they must not be filtered out: later positions
    // would shift.
    return this.http.put(path`/manuals/${manualId}/space/${spaceId}/resourcesReorder/reorder`, {
      medias: resourcesIds,
      order: resourcesIds.map((id, index) => ({ id, index })),
    });
  }

  reorderSpacesInManual(manualId: number, spacesIds: readonly number[]): Promise<unknown> {
    // The order of the array is the order that is asked for, so the caller passes the ids already
    // sorted.
    return this.http.put(path`/manuals/${manualId}/spaces/reorder`, { spaces: spacesIds });
  }

  addSpaceInManual(manualId: number, spaceId: number): Promise<unknown> {
    return this.http.put(path`/manuals/${manualId}/space/${spaceId}`, {});
  }

  addSpacesInManual(manualId: number, spaces: readonly number[]): Promise<unknown> {
    // Unlike addSpaceInManual, which names one space in the path, this sends the ids in the body,
    // so many spaces need one request.
    return this.http.put(path`/manuals/${manualId}/spaces`, { spaces });
  }

  /** The company's catalogue. */
  getSpaces(): Answer<readonly ManualSpace[]> {
    return this.http.get('/spacetypes');
  }

  getSpaceGroups(manualId: number, spaceId: number): Answer<readonly SpaceGroup[]> {
    return this.http.get(path`/manuals/${manualId}/space/${spaceId}/groups`);
  }

  /** Replaces the space's groups. */
  addGroupsInSpace(manualId: number, spaceId: number, groupIds: readonly number[]): Promise<unknown> {
    // Because the list replaces the former one, the caller sends the groups to keep as well as the
    // new ones. An empty array leaves the space without groups.
    return this.http.put(path`/manuals/${manualId}/space/${spaceId}/groups`, { groups: groupIds });
  }

  getCategories(companyId: number): Answer<readonly SpaceCategory[]> {
    return this.http.get(path`/categories/${companyId}`);
  }

  getDetailsPhotosInManual(resourceId: number): Answer<readonly ResourceDetail[]> {
    return this.http.get(path`/resourcedetail/space/resources/${resourceId}/details`);
  }

  getPhotosInManual(manualId: number, spaceId: number): Answer<readonly AuthoredResource[]> {
    return this.http.get(path`/manuals/${manualId}/space/${spaceId}/resources`);
  }

  getSpacesInManual(manualId: number): Answer<readonly SpaceInManual[]> {
    return this.http.get(path`/manuals/${manualId}/spaces`);
  }

  getStoresInManual(manualId: number): Answer<readonly Recipient[]> {
    return this.http.get(path`/manuals/${manualId}/stores`);
  }

  getGroupsInManual(manualId: number): Answer<readonly Recipient[]> {
    return this.http.get(path`/manuals/${manualId}/groups`);
  }

  addDynamicSpace(manualId: number, name: string, spaces: readonly number[]): Answer<DynamicSpace> {
    return this.http.post('/dynamicspaces', { manualId, name, spaces });
  }

  updateDynamicSpace(dynamicSpaceId: number, name: string, spaces: readonly number[]): Answer<DynamicSpace> {
    // The manual is not sent again; the dynamic space is found by its own id.
    return this.http.put(path`/dynamicspaces/${dynamicSpaceId}`, { name, spaces });
  }

  deleteDynamicSpace(dynamicSpaceId: number): Promise<unknown> {
    // This delete does not pass through unlessGone, so a failure for one that is already deleted
    // reaches the caller. The server may have removed it along with a space, as
    // removeSpaceInManual reports.
    return this.http.delete(path`/dynamicspaces/${dynamicSpaceId}`);
  }

  /** Only the days of the period are sent. */
  getRecurrenceOptions(startDate: string, endDate: string): Answer<readonly RecurrenceModel[]> {
    // Keeps what stands before the first space: 'D 08:30' gives 'D', and a text without a space
    // stays whole. A time joined on by a 'T' would not be cut off.
    const [start, end] = [startDate, endDate].map((date) => date.split(' ')[0]);
    // The query is written into the path here, not handed over as a separate object as in other
    // reads.
    return this.http.get(path`/manuals/recurrence/models?startDate=${start}&endDate=${end}`);
  }
}
