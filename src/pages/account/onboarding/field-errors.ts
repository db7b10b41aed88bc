import { Component, input } from '@angular/core';
import type { FieldTree } from '@angular/forms/signals';
import { TranslatePipe } from '@ngx-translate/core';

/** What is wrong with a field, once the user has edited it. */
@Component({
  selector: 'field-errors',
  imports: [TranslatePipe],
  template: `
    @if (of()().dirty()) {
      @for (error of of()().errors(); track error.kind) {
        <small class="error">{{ texts[error.kind] | translate }}</small>
      }
    }
  `,
  // Around blocks an inline element makes Firefox build the field anew when a message goes, and drop what is typed.
  styles: ':host { display: contents }',
})
export class FieldErrors {
  readonly of = input.required<FieldTree<string>>();

  protected readonly texts: Readonly<Record<string, string>> = {
    required: 'common.field_mandatory',
    email: 'common.valid_email',
    minLength: 'common.more_characters',
    mismatch: 'common.password_must_match',
  };
}
