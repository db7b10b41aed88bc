/*
 * Gives the shared digit mask a function that groups up to eleven digits.
 */
import { Directive } from '@angular/core';
import { maskDigits } from './digit-mask';

/** A Brazilian phone number as it is typed: "(11) 98765-4321". */
@Directive({ selector: 'input[phone-mask]' })
export class PhoneMaskDirective {
  constructor() {
    maskDigits((digits) => {
      const [area, start, end] = [digits.slice(0, 2), digits.slice(2, 7), digits.slice(7, 11)];
      // An empty part brings no signs: "119" becomes "(11) 9".
      return (area && `(${area})`) + (start && ` ${start}`) + (end && `-${end}`);
    });
  }
}
