/*
 * Turns a form's status into a chip with a translated label and a tone. A single lookup in
 * STATUSES feeds both, so the text and the data-tone attribute cannot disagree.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FormsEnum, type FormStatus } from '@/Enums/forms.enum';
import type { Tone } from '@/theme/tone';

/**
 * The undefined in the value type forces code that looks up a status to handle one without an
 * entry.
 */
const STATUSES: Readonly<Record<number, { readonly label: string; readonly tone: Tone } | undefined>> = {
  [FormsEnum.DRAFT]: { label: 'common.draft', tone: 'neutral' },
  [FormsEnum.ACTIVE]: { label: 'common.active_sing', tone: 'success' },
  [FormsEnum.INACTIVE]: { label: 'common.inactive_sing', tone: 'dark' },
};

/** The chip of a form's status; empty for one that the application does not know. */
@Component({
  selector: 'pm-form-status',
  imports: [TranslatePipe],
  template: '@if (shown(); as status) { {{ status.label | translate }} }',
  host: { class: 'pm-chip', '[attr.data-tone]': 'shown()?.tone' },
})
export class FormStatusComponent {
  readonly status = input.required<FormStatus>();

  /**
   * Without an entry the text and the data-tone attribute are both left out, but the host keeps
   * its pm-chip class.
   */
  protected readonly shown = computed(() => STATUSES[this.status()]);
}
