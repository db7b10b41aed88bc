/*
 * Takes an announcement from draft to publication. `create` comes first, because its answer
 * carries the id that the other methods need; then content, recipients and attachments are saved
 * separately, and `publish` ends the work. Nothing is remembered here, so the caller keeps the id.
 */
import { inject, Injectable } from '@angular/core';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';
import { unlessGone } from '@/http-service/unless-gone';
import type { Announcement } from '@/interfaces/announcements/announcement';
import type {
  AnnouncementDraft,
  AnnouncementRecipients,
  AttachmentUpload,
  UploadedAttachment,
} from '@/interfaces/announcements/announcement-draft';

/**
 * Typed down to the ids, which are enough to mark the chosen groups or stores among those on
 * offer.
 */
type Ids = ApiResponse<readonly { readonly id: number }[]>;

/** Announcements as head office writes them. The groups and stores on offer come from `StoreGroupsService`. */
@Injectable({ providedIn: 'root' })
export class AnnouncementsCreateService {
  private readonly http = inject(HttpService);

  create(data: AnnouncementDraft): Promise<ApiResponse<Announcement>> {
    return this.http.post('/announcements', data);
  }

  /** Either body leaves alone what the other one saves. */
  save(
    announcementId: number,
    data: AnnouncementDraft | AnnouncementRecipients,
  ): Promise<ApiResponse<Announcement>> {
    return this.http.put(path`/announcements/${announcementId}`, data);
  }

  publish(announcementId: number): Promise<unknown> {
    // The body is empty: changes that have not gone through `save` are not part of this request.
    return this.http.put(path`/announcements/${announcementId}/publish`, {});
  }

  postAtt(announcementId: number, data: AttachmentUpload): Promise<ApiResponse<UploadedAttachment>> {
    return this.http.post(path`/announcements/${announcementId}/attach`, data);
  }

  removeAtt(announcementId: number, attId: number): Promise<unknown> {
    // Needs the ids of both the announcement and the attachment, in that order; both are numbers,
    // so the compiler does not notice a swap.
    return unlessGone(() => this.http.delete(path`/announcements/${announcementId}/attach/${attId}`));
  }

  getGroupsFromAnnouncement(announcementId: number): Promise<Ids> {
    return this.http.get(path`/announcements/${announcementId}/groups`);
  }

  getStoresFromAnnouncement(announcementId: number): Promise<Ids> {
    return this.http.get(path`/announcements/${announcementId}/stores`);
  }
}
