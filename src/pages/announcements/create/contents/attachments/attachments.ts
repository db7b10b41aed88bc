import { computed, inject, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { recordOf } from '@/http-service/record-of';
import type { Announcement } from '@/interfaces/announcements/announcement';
import type { AttachmentUpload } from '@/interfaces/announcements/announcement-draft';
import { AnnouncementsAdmService } from '@/providers/announcements/announcements-adm.service';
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
  private readonly storedAnnouncements = inject(AnnouncementsAdmService);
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
    const stored = attachments.map(({ id, type, resource_display: name }): Stored => ({
      id,
      kind: type === 'image' ? 'file' : type,
      name,
    }));
    this.held.update((all) => [...stored, ...all.filter((one) => 'upload' in one)]);
  }

  /** What the card of a kind shows. */
  slot(kind: AttachmentKind): HeldAttachment | undefined {
    return this.held().find((one) => one.kind === kind);
  }

  /** The chosen file takes the place of the one of its kind. */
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
    const chosen = { kind, name: file.fileName, upload: { ...asResource(file), duration: 0 } };
    await this.edited.follow(this.addAttach(chosen));
  }

  /** Sends the waiting ones side by side, each once. False when one has not arrived, which is told and dropped. */
  async addAtt({ loading = false } = {}): Promise<boolean> {
    const id = this.edited.announcementId();
    const batch = this.held()
      .filter((one) => 'upload' in one)
      .filter((one) => !this.sending().includes(one));
    if (id === null || !batch.length) return true;
    const sent = this.whileSending(batch, () => this.sendWaiting(id, batch));
    const text = this.translate.instant('announcement.please_waiting_saving_media');
    return loading ? this.notice.whileLoading(() => sent, text) : sent;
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

  /** False when something failed, which is told. */
  private async addAttach(chosen: Waiting): Promise<boolean> {
    const id = this.edited.announcementId();
    if (id === null) {
      this.held.update((all) => [...all.filter(({ kind }) => kind !== chosen.kind), chosen]);
    } else {
      const replace = () => this.whileSending([chosen], () => this.replace(id, chosen));
      const problem = await this.notice.whileLoading(replace);
      if (problem) {
        this.notice.feedbackByKey('common.oops', problem, 'error');
        return false;
      }
    }
    this.notice.showSuccess('common.add_attachment_success');
    return true;
  }

  /** The former one goes last, so that a failure leaves no store without any. Gives the key of what went wrong. */
  private async replace(announcementId: number, chosen: Waiting): Promise<string | undefined> {
    const ofKind = () => this.held().filter(({ kind }) => kind === chosen.kind);
    const leaveNewest = async () => {
      // A colleague may have added one, and so may an earlier try.
      await this.read(announcementId);
      while (ofKind().length > 1) await this.removeAttachment(ofKind()[0]);
    };
    try {
      await leaveNewest();
      const known = ofKind().length;
      await this.send(announcementId, chosen).catch(async (error) => {
        await this.read(announcementId);
        if (ofKind().length === known) throw error;
      });
    } catch {
      return 'common.error_message';
    }
    try {
      await leaveNewest();
    } catch {
      // It stays on its card, where it can still be deleted.
      if (ofKind().length > 1) return 'common.former_attachment_remains';
    }
    return undefined;
  }

  private async sendWaiting(announcementId: number, batch: readonly Waiting[]): Promise<boolean> {
    const outcomes = await Promise.allSettled(batch.map((waiting) => this.send(announcementId, waiting)));
    if (outcomes.every(({ status }) => status === 'fulfilled')) return true;
    await this.read(announcementId).catch(() => undefined);
    if (batch.every(({ kind }) => this.slot(kind))) return true;
    this.notice.feedbackByKey('common.oops', 'common.error_message_upload_media', 'error');
    return false;
  }

  /** Holds what the server has made of it in its place, or nothing after a failure. */
  private async send(announcementId: number, waiting: Waiting): Promise<void> {
    const { kind, upload } = waiting;
    try {
      const { id, resourceDisplay } = recordOf(await this.announcements.postAtt(announcementId, upload));
      this.held.update((all) => [...all, { id, kind, name: resourceDisplay }]);
    } finally {
      this.deleteAttach(waiting);
    }
  }

  private async whileSending<T>(some: readonly Waiting[], work: () => Promise<T>): Promise<T> {
    this.sending.update((all) => [...all, ...some]);
    try {
      return await work();
    } finally {
      this.sending.update((all) => all.filter((one) => !some.includes(one)));
    }
  }

  private async removeAttachment(attachment: HeldAttachment): Promise<void> {
    const announcementId = this.edited.announcementId();
    if (announcementId !== null && 'id' in attachment) {
      await this.announcements.removeAtt(announcementId, attachment.id);
    }
    this.deleteAttach(attachment);
  }

  private deleteAttach(attachment: HeldAttachment): void {
    this.held.update((all) => all.filter((one) => one !== attachment));
  }

  private async read(announcementId: number): Promise<void> {
    this.fill(recordOf(await this.storedAnnouncements.getAnnouncementsView(announcementId)));
  }
}
