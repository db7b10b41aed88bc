import { inject, Injectable } from '@angular/core';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';
import type { Announcement } from '@/interfaces/announcements/announcement';

/** Announcements as head office follows them. */
@Injectable({ providedIn: 'root' })
export class AnnouncementsAdmService {
  private readonly http = inject(HttpService);

  getAnnouncementsView(announcementId: number): Promise<ApiResponse<Announcement>> {
    return this.http.get(path`/announcements/${announcementId}/view`);
  }
}
