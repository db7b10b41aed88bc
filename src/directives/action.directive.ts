import { Directive, input } from '@angular/core';
import { Action } from '@/util/failure/action';

/**
 * `<button [pmAction]="() => save()">` runs its work one press at a time and reports a failure.
 * Meanwhile the button is locked but not `disabled`, which would take the focus from it.
 */
@Directive({
  selector: 'button[pmAction]',
  host: {
    '[attr.aria-busy]': 'action.running() || null',
    '[attr.aria-disabled]': 'action.running() || null',
    '(click)': 'press()',
  },
})
export class ActionDirective {
  readonly pmAction = input.required<() => unknown>();
  /** The page's own notice of a failure, in place of the general one. */
  readonly pmActionFailure = input<(error: unknown) => void>();

  protected readonly action = new Action();

  protected press(): void {
    void this.action.run(this.pmAction(), this.pmActionFailure());
  }
}
