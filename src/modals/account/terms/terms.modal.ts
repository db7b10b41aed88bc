/*
 * Shows the terms of use in a dialog, picking one of two fixed HTML strings by the language input
 * and binding it through innerHTML, where Angular sanitizes it.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { onBackButton } from '@/util/navigation/back-button';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { TERMS_EN } from './terms.en';
import { TERMS_PT_BR } from './terms.pt-br';

/** The terms of use, for reading only. */
@Component({
  selector: 'modal-terms',
  imports: [DialogFrame, TranslatePipe],
  template: `
    <pm-dialog form="list" exit="back" [heading]="'common.use_terms' | translate" (onClose)="dialog.close()">
      <article class="pm-markup" [innerHTML]="terms()"></article>
    </pm-dialog>
  `,
  styles: 'pm-dialog { --dialog-width: 680px }',
})
export class TermsModal {
  readonly language = input.required<string>();
  readonly dialog = inject<DialogRef>(DialogRef);

  /**
   * Case is ignored but the region is not: 'pt-BR' becomes 'pt-br' and gets Portuguese, while
   * plain 'pt' falls through to English.
   */
  protected readonly terms = computed(() =>
    this.language().toLowerCase() === 'pt-br' ? TERMS_PT_BR : TERMS_EN,
  );

  constructor() {
    onBackButton(() => undefined);
  }
}
