/*
 * Takes a title and a text, both optional, for a dialog that is only read: it keeps no state of
 * its own and has no method that answers.
 */
import { Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { DialogRef } from '@/util/navigation/dialog-ref';

/** A long formatted text to read. */
@Component({
  selector: 'observations-modal',
  imports: [DialogFrame, TranslatePipe],
  templateUrl: './observations.modal.html',
})
export class ObservationsModal {
  readonly title = input<string>();
  /** Markup. */
  readonly observation = input<string>();
  readonly dialog = inject<DialogRef>(DialogRef);
}
