import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { NotApplicableIcon } from '@/icons/icons/not-applicable.icon';

/** In place of a store's photo: why the task does not apply to it. */
@Component({
  selector: 'pm-not-applicable-answer',
  imports: [NotApplicableIcon, TranslatePipe],
  template: `
    <icon-not-applicable aria-hidden="true" />
    <strong>{{ 'common.not_applicable' | translate }}</strong>
    <p>
      <b>{{ 'common.reason' | translate }}:</b> {{ reason() }}
    </p>
  `,
  styleUrl: './not-applicable-answer.component.scss',
})
export class NotApplicableAnswerComponent {
  readonly reason = input.required<string>();
}
