import { Directive } from '@angular/core';
import { SelectOnEntryDirective } from './select-on-entry.directive';

/** `<input onlyNumbers>` takes nothing but digits, and asks a phone for its number keys. */
@Directive({
  selector: 'input[onlyNumbers]',
  hostDirectives: [SelectOnEntryDirective],
  host: { inputmode: 'numeric', '(beforeinput)': 'refuseOthers($event)' },
})
export class OnlyNumbersDirective {
  protected refuseOthers(event: InputEvent): void {
    if (/\D/.test(event.data ?? '')) event.preventDefault();
  }
}
