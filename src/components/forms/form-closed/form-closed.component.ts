import { Component, input, linkedSignal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { ChecklistForm } from '@/interfaces/forms/checklist-form';
import { ChecklistUtils } from '@/util/forms/checklist-utils';
import { Lifetime } from '@/util/lifetime/lifetime';

/** How often a list that stays open looks whether the hours have begun meanwhile (milliseconds). */
const WATCH = 1000;

/** The chip of a form that cannot be answered at this hour. */
@Component({
  selector: 'pm-form-closed',
  imports: [TranslatePipe],
  template: `
    @if (isClosed()) {
      <span class="pm-chip" data-tone="neutral">{{ 'common.not_available' | translate }}</span>
    }
  `,
  styles: ':host { display: contents }',
})
export class FormClosedComponent {
  readonly form = input.required<ChecklistForm>();

  protected readonly isClosed = linkedSignal(() => ChecklistUtils.isOutOfTime(this.form()));

  constructor() {
    new Lifetime().every(WATCH, () => this.isClosed.set(ChecklistUtils.isOutOfTime(this.form())));
  }
}
