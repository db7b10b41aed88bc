/*
 * Fetches the evidence report in three steps that narrow down: manuals, the spaces of one manual,
 * then the photos of one space. Each step goes through `list`, which posts the filters as the body
 * and passes the page number apart from them. Sending photos and exporting the results post
 * directly, without a page.
 */
import { inject, Injectable } from '@angular/core';
import { HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';
import type { FilterData } from '@/interfaces/dashboard/filter-data';
import type { FilterId } from '@/interfaces/filter-id';
import type { PagingMeta } from '@/interfaces/paging-meta';
import type { ReportManual } from '@/interfaces/reports/report-lists';
import type { ReportPhoto, ReportSpace } from '@/interfaces/reports/report-photo';

export interface ReportPageOf<Row> {
  /** Missing from an answer that says nothing. */
  readonly data?: readonly Row[];
  readonly meta: PagingMeta;
}

/** The evidence report, page by page, and the results report, which the server sends by e-mail. */
@Injectable({ providedIn: 'root' })
export class ReportService {
  private readonly http = inject(HttpService);

  getResources(filters: FilterData, page = 1): Promise<ReportPageOf<ReportManual>> {
    return this.list('/reports/approvedresources/manuals', filters, page);
  }

  getSpaces(filters: FilterData, manual: FilterId, page = 1): Promise<ReportPageOf<ReportSpace>> {
    // Written after the spread, `manual` replaces one already in the filters, and the caller's
    // object stays unchanged.
    return this.list('/reports/approvedresources/spaces', { ...filters, manual }, page);
  }

  getImages(
    filters: FilterData,
    manual: FilterId,
    spaceId: FilterId,
    page = 1,
  ): Promise<ReportPageOf<ReportPhoto>> {
    // As text the value fits into one piece of the address; an array [1, 2] would become "1,2".
    const kinds = String(filters.photosStatus);
    return this.list(
      path`/reports/approvedresources/evidences/${manual}/${spaceId}/${kinds}`,
      { ...filters, manual },
      page,
    );
  }

  /** Has the server e-mail a link to these photos. */
  sendEvidences(evidences: readonly number[], type: 'manual' | 'favorite' | 'date'): Promise<unknown> {
    return this.http.post('/reports/approvedresources/send', { evidences, type });
  }

  getPDFReport(filters: FilterData): Promise<unknown> {
    return this.http.post('/indicatorsStores/report/exportPdf', { filters });
  }

  getPPTXReport(filters: FilterData): Promise<unknown> {
    return this.http.post('/indicatorsStores/report/exportPptx', { filters });
  }

  /**
   * `Row` is inferred from the return type that each caller declares; nothing checks the answer
   * against it at run time.
   */
  private list<Row>(
    address: string,
    filters: FilterData & { readonly manual?: FilterId },
    page: number,
  ): Promise<ReportPageOf<Row>> {
    return this.http.post(address, { filters }, { device: 'mobile', page });
  }
}
