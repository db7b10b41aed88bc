/*
 * Asks the server for a company's groups and the stores in them, with one POST for each call.
 * Nothing is cached or caught here: the promise of `HttpService` goes straight to the caller, and
 * so does its rejection.
 */
import { inject, Injectable } from '@angular/core';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import type { GroupStores, StoreGroup, StoresOfGroups } from '@/interfaces/stores/store-group';

/** The company's groups and their stores. */
@Injectable({ providedIn: 'root' })
export class StoreGroupsService {
  private readonly http = inject(HttpService);

  /**
   * Typed with the whole `ApiResponse`, while the store queries below are typed with their bare
   * result, so callers unwrap this one differently.
   */
  getGroups(companyId: number): Promise<ApiResponse<readonly StoreGroup[]>> {
    return this.http.post('/groups/list', { companyId });
  }

  getStoresByGroup(companyId: number, groupId: number): Promise<GroupStores> {
    return this.http.post('/groups/get_stores_by_group', { groupId, companyId });
  }

  getStoresByGroups(companyId: number, groupIds: readonly number[]): Promise<StoresOfGroups> {
    return this.http.post('/groups/get_stores_by_groups_new', { groupIds, companyId });
  }

  /** The older form of `getStoresByGroups`, which repeats the memberships with each group. */
  getStoresByGroupsAsList(
    companyId: number,
    groupIds: readonly number[],
  ): Promise<readonly (GroupStores & { readonly id: number })[]> {
    return this.http.post('/groups/get_stores_by_groups', { groupIds, companyId });
  }
}
