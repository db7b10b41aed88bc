import { inject, Injectable, signal } from '@angular/core';
import { FormsEnum } from '@/Enums/forms.enum';
import type { ChecklistForm } from '@/interfaces/forms/checklist-form';
import { FormsCreateService } from '@/providers/forms/forms-create.service';
import { Action } from '@/util/failure/action';
import { SingleWrite } from '@/util/failure/single-write';
import { tellAndLeave } from '@/util/failure/tell-and-leave';
import { Lifetime } from '@/util/lifetime/lifetime';
import { PageRef } from '@/util/navigation/page-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { QuestionService } from '@/util/notice/question.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { BasicData } from './basic-data/basic-data';
import { FormOutline } from './content/form-outline';
import { FormQuestions } from './content/form-questions';
import { EditedForm, type ReadForm } from './edited-form';
import { FormRecipients } from './stores/form-recipients';

export const Step = { BASIC_DATA: 0, STORES: 1, CONTENT: 2 } as const;

interface SaveOptions {
  readonly saveButton?: boolean;
  /** The step that is asked for. */
  readonly target?: number;
  readonly read?: ReadForm;
}

/** The form that is being written, step by step, and what concerns it as a whole: loading, moving on, activating. */
@Injectable()
export class FormWizard {
  private readonly forms = inject(FormsCreateService);
  private readonly notice = inject(NoticeService);
  private readonly page = inject(PageRef);
  private readonly confirmations = inject(QuestionService);
  private readonly tracking = inject(UsageTrackingService);
  private readonly lifetime = new Lifetime();
  private readonly enabling = new Action({
    coversScreen: true,
    onFailure: (error) => this.form.tellFailure(error),
  });
  private readonly activation = new SingleWrite();
  private readonly giveUp = tellAndLeave(() => this.recipients.tellLoadFailure());
  private readonly shown = signal<number>(Step.BASIC_DATA);

  readonly step = this.shown.asReadonly();
  readonly form = new EditedForm();

  // These are saved when their step is left.
  readonly basicData = new BasicData(this.form);
  readonly recipients = new FormRecipients(this.form);

  // These send each change themselves.
  readonly outline = new FormOutline(this.form);
  readonly questions = new FormQuestions(this.form, this.outline);

  private readonly parts = [this.basicData, this.recipients, this.questions];

  begin(form: ChecklistForm | undefined): void {
    if (form?.id) void this.editMode(form);
    else this.basicData.formDescription.set('');
  }

  goToNextSlide(): Promise<void> {
    return this.goToSlide(this.step() + 1);
  }

  /** The step that is left is saved first, unless the form is being answered. */
  async goToSlide(target: number): Promise<void> {
    const read = this.form.readOnce();
    if (!this.form.isActive() && !(await this.save({ target, read }))) return;
    if (this.lifetime.hasEnded) return;
    this.shown.set(target);
    if (target === Step.STORES) void this.recipients.refresh(read);
  }

  /** Saves the step shown; true also when there was nothing to save. Only `saveButton` is answered with a message. */
  async save({ saveButton = false, target, read }: SaveOptions): Promise<boolean> {
    if (this.step() === Step.BASIC_DATA) return this.basicData.saveBasicData({ saveButton, read });
    if (this.step() === Step.STORES && (target === Step.CONTENT || this.recipients.hasStoresSelected())) {
      return this.recipients.saveStores({ saveButton });
    }
    return true;
  }

  async confirm(action: (typeof FormsEnum)['ENABLE' | 'DISABLE']): Promise<void> {
    if (action === FormsEnum.ENABLE && !((await this.outline.refresh()) && this.check())) return;
    const title = `Deseja mesmo ${action.toLowerCase()} este checklist?`;
    if (!(await this.confirmations.confirm({ title, confirm: action, cancel: 'Cancelar' }))) return;
    await (action === FormsEnum.ENABLE ? this.enable() : this.disable());
  }

  /** False when something keeps the form from being activated, which is told. */
  private check(): boolean {
    const lacking = this.parts.find((part) => !part.check());
    if (lacking === this.questions) {
      // The question shows on its own step. The one that is left is saved meanwhile.
      void this.save({});
      this.shown.set(Step.CONTENT);
    }
    return !lacking;
  }

  /** The stores get the form as the page shows it. */
  private async enable(): Promise<void> {
    const sendParts = async () => {
      for (const part of this.parts) await part.send();
    };
    const isEnabled = await this.enabling.run(() =>
      this.outline.readAfterFailure(async () => {
        await this.recipients.choice.insist(sendParts);
        await this.activation.send(
          () => this.forms.enable(this.form.storedId),
          async () => (await this.form.read()).status === FormsEnum.ACTIVE,
        );
      }),
    );
    if (!isEnabled) return;
    this.tracking.action('Ativou um checklist');
    await this.page.close();
    this.notice.showFeedback('Sucesso!', 'Checklist ativado com sucesso', 'success');
  }

  private async disable(): Promise<void> {
    if (!(await this.form.change((formId) => this.forms.disable(formId)))) return;
    this.form.formStatusCode.set(FormsEnum.INACTIVE);
    this.tracking.action('Desativou um checklist');
    this.notice.showFeedback('Sucesso!', 'Checklist desativado com sucesso', 'success');
  }

  private async editMode(listed: ChecklistForm): Promise<void> {
    this.form.formId.set(listed.id);
    this.form.formStatusCode.set(listed.status);
    this.form.canAnswer.set(!!listed.canAnswer);
    this.form.isEditMode.set(true);
    try {
      await this.notice.whileLoading(() => this.getFormData(), 'Aguarde... Carregando informações!');
    } catch (error) {
      // Nothing that is entered over what is missing could be saved.
      if (!this.lifetime.hasEnded) this.giveUp(error);
    }
  }

  private async getFormData(): Promise<void> {
    const read = this.form.readOnce();
    const recipients = this.recipients.load(read);
    const stored = await read();
    if (this.lifetime.hasEnded) return;
    this.basicData.fill(stored);
    this.outline.fill(stored);
    await recipients;
  }
}
