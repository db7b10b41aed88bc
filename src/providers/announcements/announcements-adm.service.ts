/*
 * Gives head office its view of announcements: the list and totals, one announcement with its
 * filters and groups, and the results of who has read it. Plain reads are GET requests, while the
 * results take a query object and are sent as POST. No state is kept, so each call asks the server
 * anew, and a caller that pages through results passes the whole query again.
 */
import { inject, Injectable } from '@angular/core';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';
import { unlessGone } from '@/http-service/unless-gone';
import type {
  Announcement,
  AnnouncementList,
  AnnouncementStatusCode,
  AnnouncementView,
  StatusTotal,
} from '@/interfaces/announcements/announcement';
import type {
  AnnouncementFilterOptions,
  AnnouncementGroup,
  AnnouncementReportEntry,
  AnnouncementSpreadsheet,
  GroupingResult,
  KeyedList,
  ReadingStatusSummary,
  ResultsPage,
  ResultsQuery,
  StoreResult,
} from '@/interfaces/announcements/announcement-results';

/** Announcements as head office follows them. */
@Injectable({ providedIn: 'root' })
export class AnnouncementsAdmService {
  private readonly http = inject(HttpService);

  getAnnouncements(
    status: AnnouncementStatusCode = 'PB',
    period: string | null = null,
    page = 1,
  ): Promise<AnnouncementList> {
    // Without arguments this asks for page 1 of status `PB` with a null period.
    return this.http.get('/announcements', { status, period, page });
  }

  getAnnouncementsView(announcementId: number): Promise<ApiResponse<Announcement>> {
    return this.http.get(path`/announcements/${announcementId}/view`);
  }

  /** The same request, for whoever must know whether the user may open it. */
  getAnnouncement(announcementId: number): Promise<AnnouncementView> {
    return this.http.get(path`/announcements/${announcementId}/view`);
  }

  /** `status` is codes joined by commas. */
  getStatusTotal(status: string): Promise<ApiResponse<readonly StatusTotal[]>> {
    return this.http.get('/announcements/totals', { status });
  }

  getAnnouncementsFilters(announcementId: number): Promise<ApiResponse<AnnouncementFilterOptions>> {
    return this.http.get(path`/announcements/${announcementId}/filters`);
  }

  getAnnouncementsStatus(data: Pick<ResultsQuery, 'id'>): Promise<ApiResponse<ReadingStatusSummary>> {
    // The type demands just the `id`, but a variable holding a whole `ResultsQuery` fits too, and
    // then all its fields are sent.
    return this.http.post('/announcements/status', data);
  }

  getAnnouncementsByGroup(data: ResultsQuery): Promise<ResultsPage<GroupingResult>> {
    return this.http.post('/announcements/statusByGroup', data);
  }

  getAnnouncementsReportStores(data: ResultsQuery): Promise<ResultsPage<StoreResult>> {
    return this.http.post('/announcements/report/stores', data);
  }

  getAnnouncementsReport(data: ResultsQuery): Promise<ApiResponse<KeyedList<AnnouncementReportEntry>>> {
    // The entries come as a `KeyedList` inside `data`, not as a `ResultsPage` like those of the
    // two methods above.
    return this.http.post('/announcements/report', data);
  }

  getGroups(announcementId: number): Promise<ApiResponse<readonly AnnouncementGroup[] | null>> {
    // `data` may be null here, so callers must allow for it before they loop over the groups.
    return this.http.get(path`/announcements/${announcementId}/groups`);
  }

  delete(announcementId: number): Promise<unknown> {
    // Handed over as a function, not as a promise, so that `unlessGone` starts the request itself
    // and can deal with its outcome.
    return unlessGone(() => this.http.delete(path`/announcements/${announcementId}`));
  }

  getReportxlsAnnouncement(announcementId: number): Promise<AnnouncementSpreadsheet> {
    return this.http.get(path`/announcements/announcementReport/${announcementId}`);
  }
}
