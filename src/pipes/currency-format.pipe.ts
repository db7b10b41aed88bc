/*
 * Rounds to the wanted decimals first, then groups the whole part by pattern and puts the sign in
 * front; what is not a finite number becomes zero.
 */
import { Injectable, Pipe, type PipeTransform } from '@angular/core';

/** Money in Brazilian form, "R$ 1.234,50", whatever the user's language. Code may inject it too. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'currencyFormat' })
export class CurrencyFormatPipe implements PipeTransform {
  transform(
    value: number | string | null | undefined,
    sign = 'R$ ',
    decimals = 2,
    groupDelimiter = '.',
    decimalDelimiter = ',',
    groupLength = 3,
  ): string {
    const number = Number(value);
    const fixed = (Number.isFinite(number) ? number : 0).toFixed(Math.max(0, Math.trunc(decimals)));
    const [whole, fraction] = fixed.split('.');
    // Marks each digit followed by complete groups up to the end, so 1234567 becomes 1.234.567.
    const groups = whole.replace(new RegExp(`\\d(?=(\\d{${groupLength}})+$)`, 'g'), `$&${groupDelimiter}`);
    return sign + groups + (fraction ? (decimalDelimiter || '.') + fraction : '');
  }
}
