import { Directive } from '@angular/core';

/** `<input onlyNumbers>` takes nothing but digits, and asks a phone for its number keys. */
@Directive({
  selector: 'input[onlyNumbers]',
  host: { inputmode: 'numeric', '(beforeinput)': 'refuseOthers($event)' },
})
export class OnlyNumbersDirective {
  protected refuseOthers(event: InputEvent): void {
    if (/\D/.test(event.data ?? '')) event.preventDefault();
  }
}
