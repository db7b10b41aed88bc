/*
 * Turns the request stored behind a hash back into the values of the photo report's form. The
 * parsed request goes to five loaders in turn; each asks the server for a list and keeps the
 * entries that the request names. A single choice that is not found becomes null, while lists just
 * come back shorter. Spaces take the longest path: pages of categories, then pages of spaces
 * within each category, both walked by the generator at the end. Nothing is kept between calls.
 */
import { inject, Injectable } from '@angular/core';
import { type FilterId, sameId } from '@/interfaces/filter-id';
import type { PhotoReportRequest } from '@/interfaces/reports/photo-report';
import type { ReportSpaceCategory } from '@/interfaces/reports/report-filters';
import { ReportFiltersService } from '@/providers/reports/report-filters.service';
import { formatDay } from '@/util/dates/days';
import { ChosenSpaces } from '@/util/filters/chosen-spaces';
import { FilterItem } from '@/util/filters/filter-item';
import { ProfileItem } from '@/util/filters/profile-item';
import { allOptions, type PhotoReportFilters, typeItem } from './photo-report-filters';

const SPACES_PER_PAGE = 30;

/**
 * Fills the form of a photo report again from the request behind its e-mailed link. What the server no longer lists
 * stays empty; if one of the questions fails, all of it has.
 */
@Injectable({ providedIn: 'root' })
export class StoredReportService {
  private readonly reports = inject(ReportFiltersService);

  async getReportDataFormatted(hash: string): Promise<PhotoReportFilters> {
    const { event } = await this.reports.getReportData(hash);
    // The request travels as JSON text inside the event; text that does not parse rejects the
    // whole call.
    const request: PhotoReportRequest = JSON.parse(event.data);
    // One after the other: each of them is a search through the whole company.
    return {
      manual: await this.loadManual(request),
      type: await this.loadType(request),
      profile: await this.loadProfile(request),
      configs: await this.loadConfig(request),
      spaces: await this.loadSpacesCategory(request),
    };
  }

  private async loadManual({ manuals }: PhotoReportRequest): Promise<PhotoReportFilters['manual']> {
    const query = { name: '', startDate: '', endDate: '', manualsId: manuals, page: 1 };
    const { data } = await this.reports.getManuals(query);
    // Of several manuals only the first is restored: with 7 and 9 stored, the form gets 7.
    const manual = data.find(({ id }) => sameId(id, manuals[0]));
    if (!manual) return null;
    const { id, name: title, end, photo: image } = manual;
    return new FilterItem({ id, title, description: formatDay(end), image, otherData: manual });
  }

  private async loadType({ type }: PhotoReportRequest): Promise<PhotoReportFilters['type']> {
    const found = (await this.reports.getTypes()).find(({ id }) => sameId(id, type));
    return found ? typeItem(found) : null;
  }

  private async loadProfile(request: PhotoReportRequest): Promise<ProfileItem | null> {
    const { profile, stores, groups, responsibles } = request;
    const found = (await this.reports.getProfile()).find(({ id }) => sameId(id, profile));
    if (!found) return null;
    const item = new ProfileItem(found);
    // Stored groups count only when there are no responsibles, since both go into the same
    // `groups` of the item.
    item.restore({ groups: responsibles.length ? responsibles : groups, stores });
    return item;
  }

  private async loadConfig({ type, customize }: PhotoReportRequest): Promise<PhotoReportFilters['configs']> {
    // `in` looks at the keys of `customize`, so an option is kept whatever value stands under its
    // id, even false.
    return allOptions(await this.reports.getCustom({ type })).filter(({ id }) => id in customize);
  }

  /** By category, as they were chosen. */
  private async loadSpacesCategory({ manuals, spaces }: PhotoReportRequest): Promise<ChosenSpaces[]> {
    const chosen: ChosenSpaces[] = [];
    const ask = (page: number) => this.reports.getSpaceCategories({ manual: manuals, page });
    for await (const categories of pagesOf(ask)) {
      const lists = await Promise.all(
        categories.map((category) => this.loadSpacesByCategory(category, manuals[0])),
      );
      // `Promise.all` keeps the order of its input, so `place` finds the category that a list
      // belongs to.
      for (const [place, ids] of lists.entries()) {
        const own = ids.filter((id) => spaces.includes(id));
        if (own.length) chosen.push(new ChosenSpaces(categories[place], own));
      }
    }
    return chosen;
  }

  private async loadSpacesByCategory(
    { categoryId: group }: ReportSpaceCategory,
    manual: FilterId,
  ): Promise<FilterId[]> {
    const ids: FilterId[] = [];
    const ask = (page: number) => this.reports.getSpaces({ manual, group, page, size: SPACES_PER_PAGE });
    for await (const spaces of pagesOf(ask)) ids.push(...spaces.map(({ id }) => id));
    return ids;
  }
}

async function* pagesOf<Row>(
  ask: (page: number) => Promise<{ readonly data?: readonly Row[]; readonly last_page: number }>,
): AsyncGenerator<readonly Row[]> {
  // `last` starts at 1 so that the first page is asked for, and then follows each answer: with a
  // `last_page` of 3 the pages are 1, 2 and 3, with 0 only 1. The next page is requested only when
  // the consumer's loop comes back for it.
  for (let page = 1, last = 1; page <= last; page++) {
    const answer = await ask(page);
    if (!answer.data) return;
    yield answer.data;
    last = answer.last_page;
  }
}
