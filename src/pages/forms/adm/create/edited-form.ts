import { computed, inject, signal } from '@angular/core';
import { FormsEnum, type FormStatus } from '@/Enums/forms.enum';
import { recordOf } from '@/http-service/record-of';
import type { FormDetail } from '@/interfaces/forms/checklist-form';
import { FormsCreateService } from '@/providers/forms/forms-create.service';
import { Action } from '@/util/failure/action';
import { FailureService } from '@/util/failure/failure.service';
import { reasonOf } from '@/util/failure/reason-of';
import { NoticeService } from '@/util/notice/notice.service';

export type ReadForm = () => Promise<FormDetail>;

/** What all parts of the wizard share: which form this is, what may still change in it, and the wait for the server. */
export class EditedForm {
  private readonly forms = inject(FormsCreateService);
  private readonly failure = inject(FailureService);
  private readonly notice = inject(NoticeService);
  private readonly changing = new Action({
    coversScreen: true,
    onFailure: (error) => this.tellFailure(error),
  });

  /** A new form has neither until its first save has answered. */
  readonly formId = signal<number | null>(null);
  readonly formStatusCode = signal<FormStatus | null>(null);
  /** The page was opened on a stored form. */
  readonly isEditMode = signal(false);
  readonly canAnswer = signal(false);

  /** The stores are answering it: only its basic data can change. */
  readonly isActive = computed(() => this.formStatusCode() === FormsEnum.ACTIVE && this.canAnswer());

  /** For what is not reached before the form exists. */
  get storedId(): number {
    const id = this.formId();
    if (id === null) throw new Error('The form is not stored yet');
    return id;
  }

  /** The form as the server has it. Its hours may have begun meanwhile, or a colleague have activated it. */
  async read(): Promise<FormDetail> {
    const stored = recordOf(await this.forms.get(this.storedId));
    this.formStatusCode.set(stored.status);
    this.canAnswer.set(stored.canAnswer ?? this.canAnswer());
    return stored;
  }

  /** For a press of which several parts need the form: it is asked for once, when the first of them does. */
  readOnce(): ReadForm {
    let answer: Promise<FormDetail> | undefined;
    return () => (answer ??= this.read());
  }

  /** Runs requests behind the loading notice, one press at a time; true when they are done. */
  change(work: (formId: number) => Promise<unknown>): Promise<boolean> {
    return this.changing.run(() => work(this.storedId));
  }

  /** A refusal says what is wrong, as that the hours of the form have begun; `text` is for anything else. */
  tellFailure(error?: unknown, text = 'Ocorreu um erro, tente mais tarde!'): void {
    void this.failure.report(error, () => {
      const reason = reasonOf(error, '');
      if (reason) this.notice.showFeedback('Aviso', reason);
      else this.notice.showFeedback('Ops!', text, 'error');
    });
  }
}
