import { Component, input } from '@angular/core';
import {
  type FieldTree,
  FormField,
  maxLength,
  required,
  type SchemaPath,
  validate,
} from '@angular/forms/signals';
import { TranslatePipe } from '@ngx-translate/core';
import { REASON_LENGTH } from '@/interfaces/evaluation/reasons';

/** The rules for the text of a reason. `taken` are the texts of the other reasons in its catalogue. */
export function reasonText(path: SchemaPath<string>, taken: () => readonly string[]): void {
  required(path);
  maxLength(path, REASON_LENGTH);
  validate(path, ({ value }) => {
    const text = value().trim().toLowerCase();
    if (!text) return { kind: 'blank' };
    return taken().some((other) => other.trim().toLowerCase() === text) ? { kind: 'taken' } : null;
  });
}

/** The field of a form whose rules are those of `reasonText`. */
@Component({
  selector: 'pm-reason-field',
  imports: [FormField, TranslatePipe],
  template: `
    @let text = field()();
    @let isTaken = !!text.getError('taken');
    <label class="pm-field">
      <span class="name">{{ 'common.reason' | translate }}</span>
      <small class="counter">{{ text.value().length }}/{{ longest }}</small>
      <input autocomplete="off" [formField]="field()" [attr.aria-invalid]="isTaken" />
      @if (isTaken) {
        <small class="error pm-caps">{{ 'common.reason_already_registered' | translate }}</small>
      }
    </label>
  `,
})
export class ReasonFieldComponent {
  readonly field = input.required<FieldTree<string>>();

  protected readonly longest = REASON_LENGTH;
}
