import { Directive } from '@angular/core';
import { maskDigits } from './digit-mask';

/** A discount in whole percent, at most two digits: "-25%". */
@Directive({ selector: 'input[percentage-mask]' })
export class PercentageMaskDirective {
  constructor() {
    maskDigits((digits) => {
      const percent = Number(digits.slice(0, 2));
      return percent ? `-${percent}%` : '0%';
    });
  }
}
