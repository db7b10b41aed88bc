import { Component, inject } from '@angular/core';
import type { NewQuestion } from '@/interfaces/forms/form-content';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { DialogRef } from '@/util/navigation/dialog-ref';

/** Asks an author for the text of a new question and the kind of its answer. */
@Component({
  selector: 'modal-new-question',
  imports: [DialogFrame],
  template: '<pm-dialog heading="Nova Pergunta" (onClose)="dialog.close()" />',
})
export class NewQuestionModal {
  readonly dialog = inject<DialogRef<NewQuestion>>(DialogRef);
}
