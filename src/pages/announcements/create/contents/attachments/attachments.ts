import { computed, inject, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { recordOf } from '@/http-service/record-of';
import type { Announcement } from '@/interfaces/announcements/announcement';
import type { AttachmentUpload } from '@/interfaces/announcements/announcement-draft';
import { AnnouncementsCreateService } from '@/providers/announcements/announcements-create.service';
import { asResource, FileChoiceService } from '@/util/file/file-choice.service';
import { NoticeService } from '@/util/notice/notice.service';
import { QuestionService } from '@/util/notice/question.service';
import type { EditedAnnouncement } from '../../edited-announcement';
import { ATTACHMENT_KINDS, type AttachmentKind } from './attachment-kinds';

const MOST_ATTACHMENTS = 3;

interface Named {
  readonly kind: AttachmentKind;
  readonly name: string;
}

/** The server has it, and the page none of its content. */
interface Stored extends Named {
  readonly id: number;
}

/** Chosen before the announcement existed. */
interface Waiting extends Named {
  readonly upload: AttachmentUpload;
}

export type HeldAttachment = Stored | Waiting;

/** The video, the audio and the file that come with the announcement. */
export class Attachments {
  private readonly announcements = inject(AnnouncementsCreateService);
  private readonly files = inject(FileChoiceService);
  private readonly notice = inject(NoticeService);
  private readonly questions = inject(QuestionService);
  private readonly translate = inject(TranslateService);

  private readonly held = signal<readonly HeldAttachment[]>([]);
  private readonly sending = signal<readonly Waiting[]>([]);

  /** Some are on their way, and none can be deleted or replaced. */
  readonly isAddingAttachs = computed(() => this.sending().length > 0);

  constructor(private readonly edited: EditedAnnouncement) {}

  fill({ attachments }: Announcement): void {
    this.held.set(
      attachments.map(({ id, type, resource_display: name }) => ({
        id,
        kind: type === 'image' ? 'file' : type,
        name,
      })),
    );
  }

  /** What the card of a kind shows. */
  slot(kind: AttachmentKind): HeldAttachment | undefined {
    return this.held().find((one) => one.kind === kind);
  }

  /** The chosen file takes the place of the one of its kind, which is given up first. */
  async includeAttach(kind: AttachmentKind): Promise<void> {
    // The notice of a long upload can be tapped away. A second file would join the first one on the server.
    if (this.isAddingAttachs()) return;
    if (this.held().length >= MOST_ATTACHMENTS) {
      return this.notice.feedbackByKey('common.warning', 'common.announcement_max_attachment');
    }
    const file = await this.files.chooser({
      types: ATTACHMENT_KINDS[kind].extensions,
      tellRefusal: () => this.notice.feedbackByKey('common.oops', 'common.invalid_file', 'error'),
    });
    if (!file) return;
    const replaced = this.slot(kind);
    // One that the server does not give up stays on its card, where it can still be deleted.
    if (replaced) this.removeAttachment(replaced).catch(() => undefined);
    const chosen = { kind, name: file.fileName, upload: { ...asResource(file), duration: 0 } };
    await this.edited.follow(this.addAttach(chosen));
  }

  /** Sends the waiting ones side by side, each once. False when one has failed, which is told and dropped. */
  async addAtt({ loading = false } = {}): Promise<boolean> {
    const id = this.edited.announcementId();
    const batch = this.held()
      .filter((one) => 'upload' in one)
      .filter((one) => !this.sending().includes(one));
    if (id === null || !batch.length) return true;
    const sent = Promise.all(batch.map((waiting) => this.sendWaiting(id, waiting)));
    const text = this.translate.instant('announcement.please_waiting_saving_media');
    return (await (loading ? this.notice.whileLoading(() => sent, text) : sent)).every(Boolean);
  }

  async removeAttach(attachment: HeldAttachment): Promise<void> {
    const question = {
      title: 'common.delete_attachment_confirm',
      confirm: 'common.yes',
      cancel: 'common.no',
    };
    if (!(await this.questions.confirm({ ...question, destructive: true }))) return;
    if ('upload' in attachment) return this.deleteAttach(attachment);
    if (await this.edited.writing.run(() => this.removeAttachment(attachment))) {
      this.notice.feedbackByKey('common.success', 'common.delete_attachment_success', 'success');
    }
  }

  /** False when it failed, which is told. */
  private async addAttach(chosen: Waiting): Promise<boolean> {
    const id = this.edited.announcementId();
    try {
      const added = id === null ? chosen : await this.notice.whileLoading(() => this.send(id, chosen));
      this.held.update((all) => [...all, added]);
      this.notice.showSuccess('common.add_attachment_success');
      return true;
    } catch {
      this.notice.showError();
      return false;
    }
  }

  private async sendWaiting(announcementId: number, waiting: Waiting): Promise<boolean> {
    try {
      const stored = await this.send(announcementId, waiting);
      this.held.update((all) => all.map((one) => (one === waiting ? stored : one)));
      return true;
    } catch {
      this.deleteAttach(waiting);
      this.notice.feedbackByKey('common.oops', 'common.error_message_upload_media', 'error');
      return false;
    }
  }

  private async send(announcementId: number, waiting: Waiting): Promise<Stored> {
    const { kind, upload } = waiting;
    this.sending.update((all) => [...all, waiting]);
    try {
      const { id, resourceDisplay } = recordOf(await this.announcements.postAtt(announcementId, upload));
      return { id, kind, name: resourceDisplay };
    } finally {
      this.sending.update((all) => all.filter((one) => one !== waiting));
    }
  }

  private async removeAttachment(attachment: HeldAttachment): Promise<void> {
    const id = this.edited.announcementId();
    if (id !== null && 'id' in attachment) await this.announcements.removeAtt(id, attachment.id);
    this.deleteAttach(attachment);
  }

  private deleteAttach(attachment: HeldAttachment): void {
    this.held.update((all) => all.filter((one) => one !== attachment));
  }
}
