/*
 * Collects a question's text and answer kind in two signals and lets the opener store them through
 * a callback. Confirming checks both values, awaits that callback and closes with true when it
 * resolves to true. Leaving closes without a result, so an opener can tell the two apart.
 */
import { Component, inject, input, signal } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { FormsEnum, type QuestionTypeCode } from '@/Enums/forms.enum';
import type { NewQuestion } from '@/interfaces/forms/form-content';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NoticeService } from '@/util/notice/notice.service';

const TYPES = [
  { code: FormsEnum.MULTIPLE_SELECTION, label: 'Múltipla escolha', icon: 'list-outline' },
  { code: FormsEnum.SMALL_TEXT, label: 'Texto pequeno', icon: 'text-outline' },
  { code: FormsEnum.BIG_TEXT, label: 'Parágrafo', icon: 'document-text-outline' },
] as const;

/** Asks an author for the text of a new question and the kind of its answer. */
@Component({
  selector: 'modal-new-question',
  imports: [DialogFrame, IonIcon, TranslatePipe],
  templateUrl: './new-question.modal.html',
})
export class NewQuestionModal {
  /** Sends the question. The dialog stays open, with what was written, until this says that it is stored. */
  readonly store = input.required<(asked: NewQuestion) => Promise<boolean>>();
  readonly dialog = inject<DialogRef<boolean>>(DialogRef);

  private readonly notice = inject(NoticeService);

  protected readonly types = TYPES;
  protected readonly question = signal('');
  protected readonly questionTypeCode = signal<QuestionTypeCode | null>(null);

  protected select(code: QuestionTypeCode): void {
    this.questionTypeCode.set(code);
  }

  protected async confirm(submit: Event): Promise<void> {
    // Keeps the browser from submitting the form itself, which would load a page over the app.
    submit.preventDefault();
    // Both are read once, before the callback is awaited, so the values checked are the values
    // sent.
    const [question, code] = [this.question(), this.questionTypeCode()];
    // One notice at a time: with both values missing, the user hears of the question first and of
    // the answer kind on the next try.
    if (!question) this.notice.showFeedback('Aviso', 'Favor informar a pergunta');
    else if (!code) this.notice.showFeedback('Aviso', 'Favor selecionar o tipo de resposta');
    else if (await this.store()({ question, code })) await this.dialog.close(true);
  }

  protected closeModal(): void {
    void this.dialog.close();
  }
}
