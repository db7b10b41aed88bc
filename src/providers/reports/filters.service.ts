import { inject, Injectable } from '@angular/core';
import type { RolesEnum } from '@/Enums/roles.enum';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';
import type { FilterId } from '@/interfaces/filter-id';
import type { CategoryWithSpaces, SpaceCategory } from '@/interfaces/manuals/manual-space';
import type {
  ApprovedManuals,
  ListedGroup,
  ListedStore,
  ListedUser,
} from '@/interfaces/reports/report-lists';

type Ids = readonly FilterId[];

/** The lists from which the selection dialogs are filled. Groups, stores and users may be missing from an answer. */
@Injectable({ providedIn: 'root' })
export class FiltersService {
  private readonly http = inject(HttpService);

  /** The manuals of a period. A day that is not known is the empty text. */
  getManuals(startDate: string, endDate: string): Promise<ApiResponse<readonly ApprovedManuals[]>> {
    return this.http.get('/manuals/approved', { startDate, endDate });
  }

  getGroups(manuals: Ids): Promise<{ readonly groups?: readonly ListedGroup[] }> {
    return this.http.post('/groups/get_filters', { manuals });
  }

  getStores(manuals: Ids, groups: Ids): Promise<{ readonly stores?: readonly ListedStore[] }> {
    return this.http.post('/store/get_filters', { manuals, groups });
  }

  /** Those who look after the stores in this role. */
  getResponsibles(
    manuals: Ids,
    groups: Ids,
    profile: RolesEnum,
  ): Promise<{ readonly users?: readonly ListedUser[] }> {
    return this.http.post('/team/get_filters', { manuals, groups, profile });
  }

  /** The spaces of these manuals; without any, all of the company's. */
  getSpaces(manuals: Ids): Promise<ApiResponse<readonly CategoryWithSpaces[]>> {
    return this.http.post('/spaces/get_filters', { manuals });
  }

  getCategories(companyId: FilterId): Promise<ApiResponse<readonly SpaceCategory[]>> {
    return this.http.get(path`/categories/${companyId}`, { device: 'mobile' });
  }
}
