/*
 * Asks one question and closes with a colour or with nothing. It also holds the navigation
 * buttons, so further pages and dialogs can be opened from within it.
 */
import { Component, inject, input } from '@angular/core';
import { onBackButton } from '@/util/navigation/back-button';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { SampleSteps } from './sample-steps';

@Component({
  selector: 'modal-sample',
  imports: [SampleSteps],
  template: `<div>
    <h2>{{ question() }}</h2>
    <button type="button" class="pm-button" (click)="dialog.close({ colour: 'blue' })">Blue</button>
    <workbench-steps />
  </div>`,
})
export class SampleDialog {
  readonly question = input('');
  readonly dialog = inject<DialogRef<{ readonly colour: string }>>(DialogRef);

  /**
   * The back button closes without a value, which the asker takes as no answer.
   */
  constructor() {
    onBackButton(() => void this.dialog.close());
  }
}
