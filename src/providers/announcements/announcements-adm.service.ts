import { inject, Injectable } from '@angular/core';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';
import type {
  Announcement,
  AnnouncementList,
  AnnouncementStatusCode,
} from '@/interfaces/announcements/announcement';

/** Announcements as head office follows them. */
@Injectable({ providedIn: 'root' })
export class AnnouncementsAdmService {
  private readonly http = inject(HttpService);

  getAnnouncements(
    status: AnnouncementStatusCode = 'PB',
    period: string | null = null,
    page = 1,
  ): Promise<AnnouncementList> {
    return this.http.get('/announcements', { status, period, page });
  }

  getAnnouncementsView(announcementId: number): Promise<ApiResponse<Announcement>> {
    return this.http.get(path`/announcements/${announcementId}/view`);
  }
}
