import { inject, signal } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
import { statusOf } from '@/http-service/server-error';
import type { Manual } from '@/interfaces/manuals/manual';
import type { NewManualAttachment } from '@/interfaces/manuals/manual-attachment';
import { ManualsCreateService } from '@/providers/manuals/manuals-create.service';
import { asResource, FileChoiceService } from '@/util/file/file-choice.service';
import { NoticeService } from '@/util/notice/notice.service';
import { QuestionService } from '@/util/notice/question.service';
import { PlatformService } from '@/util/platform/platform.service';
import type { EditedManual } from '../../edited-manual';

/** A file that the server has, or one that is kept on the page until a save has answered. */
export type Attachment = { readonly id: number; readonly resourceName: string } | NewManualAttachment;

/** The files that come with the manual. */
export class Attachments {
  private readonly files = inject(FileChoiceService);
  private readonly manuals = inject(ManualsCreateService);
  private readonly notice = inject(NoticeService);
  private readonly platform = inject(PlatformService);
  private readonly questions = inject(QuestionService);

  readonly attachments = signal<readonly Attachment[]>([]);
  /** The kept ones are on their way, and none can be deleted. */
  readonly isAddingAttachs = signal(false);

  constructor(private readonly manual: EditedManual) {}

  fill({ attachs }: Manual): void {
    this.attachments.set(attachs.map(({ id, resource_display }) => ({ id, resourceName: resource_display })));
  }

  async includeAttach(): Promise<void> {
    const file = await this.files.chooser();
    if (!file) return;
    const body = { id: '', manualId: this.manual.manualId() ?? '', ...asResource(file) } as const;
    if (body.manualId === '') this.add(body);
    else if (!(await this.send(body))) return;
    this.notice.feedbackByKey('common.success', 'common.add_attachment_success', 'success');
  }

  /** After a save. One that fails waits for the next. */
  async sendKept(): Promise<void> {
    const kept = this.attachments().filter((one) => one.id === '');
    if (!kept.length || this.isAddingAttachs()) return;
    this.isAddingAttachs.set(true);
    const uploads = await Promise.allSettled(
      kept.map(async (body) => {
        const { id } = recordOf(await this.manuals.postAtt(this.manual.storedId, body));
        const stored = { id, resourceName: body.resourceName };
        this.attachments.update((all) => all.map((one) => (one === body ? stored : one)));
      }),
    );
    this.isAddingAttachs.set(false);
    if (uploads.some(({ status }) => status === 'rejected')) this.notice.showError();
  }

  async removeAttach(place: number): Promise<void> {
    const question = {
      title: 'common.delete_attachment_confirm',
      confirm: 'common.yes',
      cancel: 'common.no',
    };
    if (!(await this.questions.confirm({ ...question, destructive: true }))) return;
    // Read only now: a save that has answered meanwhile has sent it, or is sending it.
    if (this.isAddingAttachs()) return;
    const attachment = this.attachments()[place];
    const { id } = attachment;
    if (id !== '' && !(await this.manual.change((manualId) => this.manuals.removeAtt(manualId, id)))) return;
    this.attachments.update((all) => all.filter((one) => one !== attachment));
  }

  private send(body: NewManualAttachment): Promise<boolean> {
    return this.manual.change(
      async (manualId) => {
        const { id, resourceDisplay } = recordOf(await this.manuals.postAtt(manualId, body));
        this.add({ id, resourceName: resourceDisplay });
      },
      (error) => {
        if (statusOf(error) !== 406 || !this.platform.isAndroid) this.notice.showError();
        else this.notice.feedbackByKey('common.invalid_file', 'common.file_exceeds_limit', 'error');
      },
    );
  }

  private add(attachment: Attachment): void {
    this.attachments.update((all) => [...all, attachment]);
  }
}
