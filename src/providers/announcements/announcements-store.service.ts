import { inject, Injectable } from '@angular/core';
import { HttpService } from '@/http-service/http.service';
import type { AnnouncementList } from '@/interfaces/announcements/announcement';

/** Announcements as a store reads them. */
@Injectable({ providedIn: 'root' })
export class AnnouncementsStoreService {
  private readonly http = inject(HttpService);

  getAnnouncements(status: 'PB' | 'FZ', period: string | null = null, page = 1): Promise<AnnouncementList> {
    return this.http.get('/announcementStores', { annStatus: status, period, page });
  }
}
