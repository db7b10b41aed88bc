/*
 * Lets a store list its announcements, report that it opened or read one, and record progress on
 * an attachment. The reports name the store by id, while the lists and counts send none. Nothing
 * is cached, so counts have to be asked for again after a report.
 */
import { inject, Injectable } from '@angular/core';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';
import type { AnnouncementList } from '@/interfaces/announcements/announcement';
import type { AttachmentMetric, MediaProgress } from '@/interfaces/announcements/announcement-attachment';
import type { ReadingStatusSummary } from '@/interfaces/announcements/announcement-results';

/** Announcements as a store reads them. */
@Injectable({ providedIn: 'root' })
export class AnnouncementsStoreService {
  private readonly http = inject(HttpService);

  getAnnouncements(status: 'PB' | 'FZ', period: string | null = null, page = 1): Promise<AnnouncementList> {
    // The status is sent as `annStatus` here, whereas head office's list calls it `status`.
    return this.http.get('/announcementStores', { annStatus: status, period, page });
  }

  /** How many of its announcements the store has in each state. */
  getAnnouncementsStatus(): Promise<ApiResponse<ReadingStatusSummary<{ readonly quantity: number }>>> {
    return this.http.get('/announcements/status/store');
  }

  openAnnouncement(announcementId: number, storeId: number): Promise<unknown> {
    // Opening and reading are reported separately: this call does not send the `read` one.
    return this.http.put(path`/announcementStores/${announcementId}/${storeId}/open`, {});
  }

  readAnnouncement(announcementId: number, storeId: number): Promise<unknown> {
    return this.http.put(path`/announcementStores/${announcementId}/${storeId}/read`, {});
  }

  setMetric(attachId: number, storeId: number, data: MediaProgress): Promise<ApiResponse<AttachmentMetric>> {
    // The first id is the attachment's, not the announcement's, although the address begins with
    // `/announcements`.
    return this.http.post(path`/announcements/${attachId}/store/${storeId}/metric`, data);
  }

  getAnnouncementsNotReadCount(): Promise<ApiResponse<number>> {
    return this.http.get('/announcementStores/count');
  }
}
