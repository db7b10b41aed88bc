import { inject, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { recordOf } from '@/http-service/record-of';
import { statusOf } from '@/http-service/server-error';
import type { Manual } from '@/interfaces/manuals/manual';
import type { NewManualAttachment } from '@/interfaces/manuals/manual-attachment';
import { ManualsCreateService } from '@/providers/manuals/manuals-create.service';
import { asResource, FileChoiceService } from '@/util/file/file-choice.service';
import { escapeMarkup } from '@/util/markup/clean-markup';
import { FailureService } from '@/util/failure/failure.service';
import { NoticeService } from '@/util/notice/notice.service';
import { QuestionService } from '@/util/notice/question.service';
import { Turns } from '@/util/wait/turns';
import type { EditedManual } from '../../edited-manual';

/** The statuses with which the server refuses a file, or the whole request, for its size. */
const TOO_LARGE: readonly number[] = [406, 413];
/** The one with which it refuses a file for its type. */
const UNSUPPORTED = 400;

/** A file that the server has, or one that is kept on the page until a save has answered. */
export type Attachment = { readonly id: number; readonly resourceName: string } | NewManualAttachment;

/** The files that come with the manual. */
export class Attachments {
  private readonly failure = inject(FailureService);
  private readonly files = inject(FileChoiceService);
  private readonly manuals = inject(ManualsCreateService);
  private readonly notice = inject(NoticeService);
  private readonly questions = inject(QuestionService);
  private readonly translate = inject(TranslateService);
  private readonly turns = new Turns();

  readonly attachments = signal<readonly Attachment[]>([]);
  /** The kept ones are on their way, and none can be deleted. */
  readonly isAddingAttachs = signal(false);

  constructor(private readonly manual: EditedManual) {}

  fill({ attachs }: Manual): void {
    const stored = attachs.map(({ id, resource_display }) => ({ id, resourceName: resource_display }));
    this.attachments.set([...stored, ...this.kept()]);
  }

  async includeAttach(): Promise<void> {
    const file = await this.files.chooser();
    if (!file) return;
    const body = { id: '', manualId: this.manual.manualId() ?? '', ...asResource(file) } as const;
    if (body.manualId === '') this.add(body);
    else if (!(await this.send(body))) return;
    this.notice.feedbackByKey('common.success', 'common.add_attachment_success', 'success');
  }

  /** After a save. True when all have arrived; one that fails waits for the next save. */
  sendKept(): Promise<boolean> {
    return this.turns.take(async () => {
      const kept = this.kept();
      this.isAddingAttachs.set(kept.length > 0);
      const areSent = await Promise.all(kept.map((body) => this.sendLate(body)));
      this.isAddingAttachs.set(false);
      return areSent.every(Boolean);
    });
  }

  /** The same behind the loading notice, where there are any. False also when one is refused that was on its way. */
  async finishUploads(): Promise<boolean> {
    const count = this.attachments().length;
    const areSent = !this.kept().length || (await this.manual.whileLoading(() => this.sendKept()));
    return areSent && this.attachments().length === count;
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
    this.replace(attachment);
  }

  private send(body: NewManualAttachment): Promise<boolean> {
    return this.manual.change(
      async (manualId) => {
        const { id, resourceDisplay } = recordOf(await this.manuals.postAtt(manualId, body));
        this.add({ id, resourceName: resourceDisplay });
      },
      (error) => this.tellFailure(error, body),
    );
  }

  /** A file that the server refuses would fail each time, and leaves the list. */
  private async sendLate(body: NewManualAttachment): Promise<boolean> {
    try {
      const { id } = recordOf(await this.manuals.postAtt(this.manual.storedId, body));
      this.replace(body, { id, resourceName: body.resourceName });
      return true;
    } catch (error) {
      if ([...TOO_LARGE, UNSUPPORTED].includes(statusOf(error))) this.replace(body);
      this.tellFailure(error, body);
      return false;
    }
  }

  private kept(): readonly NewManualAttachment[] {
    return this.attachments().filter((one) => one.id === '');
  }

  private tellFailure(error: unknown, { resourceName }: NewManualAttachment): void {
    const status = statusOf(error);
    if (TOO_LARGE.includes(status)) {
      this.notice.feedbackByKey('common.invalid_file', 'common.file_exceeds_limit', 'error');
    } else if (status === UNSUPPORTED) {
      // It may have been chosen some steps ago.
      const title = this.translate.instant('common.invalid_file');
      this.notice.showFeedback(title, escapeMarkup(resourceName), 'error');
    } else {
      void this.failure.report(error);
    }
  }

  private add(attachment: Attachment): void {
    this.attachments.update((all) => [...all, attachment]);
  }

  private replace(attachment: Attachment, ...by: Attachment[]): void {
    this.attachments.update((all) => all.flatMap((one) => (one === attachment ? by : one)));
  }
}
