import { computed, inject, type Signal } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
import { statusOf } from '@/http-service/server-error';
import type { Announcement, ShownAnnouncement } from '@/interfaces/announcements/announcement';
import type {
  AnnouncementAttachment,
  AttachmentMetric,
  MediaProgress,
} from '@/interfaces/announcements/announcement-attachment';
import { AnnouncementsAdmService } from '@/providers/announcements/announcements-adm.service';
import { AnnouncementsStoreService } from '@/providers/announcements/announcements-store.service';
import { Action } from '@/util/failure/action';
import { SingleWrite } from '@/util/failure/single-write';
import { StoredFileService } from '@/util/file/stored-file.service';
import { NoticeService } from '@/util/notice/notice.service';
import { ReadingProgress, type ReportedAttachment } from './reading-progress';

const OPENED_FILE: MediaProgress = { currentTime: 1, duration: 1 };
/** What the server answers about an attachment that is gone, and to a confirmation without having seen the new one. */
const REFUSALS = [404, 406];

/** Tells the server what a store does with an announcement. Of head office it tells nothing. */
export class AnnouncementReading {
  private readonly announcements = inject(AnnouncementsAdmService);
  private readonly files = inject(StoredFileService);
  private readonly notice = inject(NoticeService);
  private readonly service = inject(AnnouncementsStoreService);

  private readonly opening = new Action({ coversScreen: true, onFailure: () => this.notice.showError() });
  private readonly confirming = new Action({
    coversScreen: true,
    onFailure: (error) => this.tellFailure(error),
  });
  private readonly downloading = new Action();

  /** Null for head office, also where the opener has not said so: its record names no store. */
  private readonly storeId = computed(() => (this.isAdm() ? null : (this.announcement().store_id ?? null)));

  readonly isStore = computed(() => this.storeId() !== null);
  readonly progress = computed(() => ReadingProgress.of(this.announcement()));

  constructor(
    private readonly announcement: Signal<ShownAnnouncement>,
    private readonly isAdm: Signal<unknown>,
  ) {}

  /** False when that has failed. */
  async openAnnouncement(): Promise<boolean> {
    const storeId = this.storeId();
    if (storeId === null || this.progress().open()) return true;
    return this.opening.run(async () => {
      await this.service.openAnnouncement(this.announcement().id, storeId);
      this.progress().open.set(true);
    });
  }

  /** True when the server has taken it. */
  async readAnnouncement(): Promise<boolean> {
    const storeId = this.storeId();
    if (storeId === null) return false;
    return this.confirming.run(async () => {
      await new SingleWrite().send(
        () => this.service.readAnnouncement(this.announcement().id, storeId),
        async () => Boolean((await this.readStored()).read),
      );
      this.progress().read.set(true);
    });
  }

  /** The file counts as seen once it has arrived. */
  async confirmAndViewAtt(file: AnnouncementAttachment): Promise<void> {
    await this.downloading.run(async () => {
      if (await this.files.open(file.url, file.attachment_id)) await this.setMetric(file, OPENED_FILE);
    });
  }

  /** Gives the server's new metric; nothing for head office, and after a failure. */
  async setMetric(attachment: ReportedAttachment, position: MediaProgress): Promise<AttachmentMetric | null> {
    const storeId = this.storeId();
    if (storeId === null) return null;
    try {
      const metric = recordOf(await this.service.setMetric(attachment.attachment_id, storeId, position));
      this.progress().takeMetric(attachment, metric);
      return metric;
    } catch (error) {
      this.tellFailure(error);
      return null;
    }
  }

  /** Head office may have replaced a film while the store has it open: then the new one shows. */
  private tellFailure(error: unknown): void {
    this.notice.showError();
    if (REFUSALS.includes(statusOf(error))) void this.renew().catch(() => undefined);
  }

  /** Shows the attachments that the server has by now, and gives the whole record. */
  async renew(): Promise<Announcement> {
    const stored = await this.readStored();
    this.progress().follow(stored.attachments);
    return stored;
  }

  private async readStored(): Promise<Announcement> {
    return recordOf(await this.announcements.getAnnouncementsView(this.announcement().id));
  }
}
