/*
 * Gives the shared digit mask a function that turns the digits of the field into a negative
 * percentage.
 */
import { Directive } from '@angular/core';
import { maskDigits } from './digit-mask';
import { SelectOnEntryDirective } from './select-on-entry.directive';

/** A discount in whole percent, at most two digits: "-25%". */
@Directive({ selector: 'input[percentage-mask]', hostDirectives: [SelectOnEntryDirective] })
export class PercentageMaskDirective {
  constructor() {
    maskDigits((digits) => {
      // "257" gives "-25%", "05" gives "-5%", and no digits give "0%".
      const percent = Number(digits.slice(0, 2));
      return percent ? `-${percent}%` : '0%';
    });
  }
}
