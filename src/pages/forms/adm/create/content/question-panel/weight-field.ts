import { Component, computed, input, model } from '@angular/core';
import { SelectOnEntryDirective } from '@/directives/select-on-entry.directive';
import { weightProblem } from '../question-entry';

/** What a question or one of its options counts. */
@Component({
  selector: 'wizard-weight-field',
  imports: [SelectOnEntryDirective],
  template: `
    <label class="pm-field">
      <span class="name">Peso</span>
      <!-- As an attribute the value leaves alone what is half typed, such as "1,". -->
      <input
        #field
        type="number"
        min="0"
        max="10"
        [attr.value]="weight()"
        [attr.aria-invalid]="isRefused()"
        [disabled]="disabled()"
        (beforeinput)="refuseLetters($event)"
        (input)="weight.set(field.value ? field.valueAsNumber : null)"
      />
    </label>
  `,
  styles: ':host { flex: 0 0 76px }',
})
export class WeightField {
  readonly weight = model.required<number | null>();
  readonly disabled = input(false);

  protected readonly isRefused = computed(() => !!weightProblem(this.weight(), ''));

  /** Safari and Firefox take them into a field for a number, which then has none. */
  protected refuseLetters(event: InputEvent): void {
    if (/[^\d.,]/.test(event.data ?? '')) event.preventDefault();
  }
}
