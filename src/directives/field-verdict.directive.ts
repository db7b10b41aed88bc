import { computed, Directive, inject } from '@angular/core';
import { FormField } from '@angular/forms/signals';

/** Tells the styles and a screen reader how a form's field stands: valid, or invalid after the user has been in it. */
@Directive({
  selector: 'input[formField], textarea[formField]',
  host: { '[attr.aria-invalid]': 'isWrong() || null', '[class.valid]': 'field.state().valid()' },
})
export class FieldVerdictDirective {
  protected readonly field = inject(FormField);
  protected readonly isWrong = computed(() => this.field.state().touched() && this.field.state().invalid());
}
