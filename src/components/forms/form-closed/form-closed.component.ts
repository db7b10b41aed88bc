import { Component, input, linkedSignal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { ChecklistForm } from '@/interfaces/forms/checklist-form';
import { MINUTE } from '@/util/dates/durations';
import { ChecklistUtils } from '@/util/forms/checklist-utils';
import { Lifetime } from '@/util/lifetime/lifetime';

/** The chip of a form that cannot be answered at this hour. In a list that stays open it follows the clock. */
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
  private readonly lifetime = new Lifetime();

  readonly form = input.required<ChecklistForm>();

  protected readonly isClosed = linkedSignal(() => ChecklistUtils.isOutOfTime(this.form()));

  constructor() {
    this.lookNextMinute();
  }

  /** The hours of a form begin and end with a minute. */
  private lookNextMinute(): void {
    this.lifetime.after(MINUTE - (Date.now() % MINUTE), () => {
      this.isClosed.set(ChecklistUtils.isOutOfTime(this.form()));
      this.lookNextMinute();
    });
  }
}
