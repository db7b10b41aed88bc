import { Directive, effect, ElementRef, inject, model } from '@angular/core';
import type { FormValueControl } from '@angular/forms/signals';
import { CurrencyFormatPipe } from '@/pipes/currency-format.pipe';
import { SelectOnEntryDirective } from './select-on-entry.directive';

/**
 * An amount of money. Digits that are typed fill it from the cents on, "-" turns its sign. A pasted amount replaces it.
 * A form gets the number.
 */
@Directive({
  selector: 'input[currencyMask]',
  hostDirectives: [SelectOnEntryDirective],
  host: { inputmode: 'decimal', style: 'text-align: right', '(input)': 'read($event)' },
})
export class CurrencyMaskDirective implements FormValueControl<number | null> {
  readonly value = model<number | null>(null);

  private readonly field = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private readonly currency = new CurrencyFormatPipe();

  constructor() {
    effect(() => this.show(this.value()));
  }

  protected read({ inputType, data }: InputEvent): void {
    if (inputType === 'insertFromPaste') {
      this.value.update((former) => pastedAmount(data ?? '') ?? former);
    } else {
      const text = this.field.value;
      const sign = text.split('-').length % 2 ? 1 : -1;
      const amount = (sign * Number(text.replace(/\D/g, ''))) / 100 || 0;
      const isCleared = !amount && !this.value() && inputType === 'deleteContentBackward';
      this.value.set(isCleared ? null : amount);
    }
    this.show(this.value());
  }

  private show(amount: number | null): void {
    this.field.value = amount === null ? '' : this.currency.transform(amount);
  }
}

/** Of "R$ 1.234,56", "1234.56" or "1.234", where a point before three digits parts thousands. */
function pastedAmount(text: string): number | undefined {
  const number = /-?(R\$\s*)?\d+([.,]\d+)*/.exec(text)?.[0].replace(/R\$\s*/, '');
  if (!number) return undefined;
  const decimal = number.replace(/\.(?=\d{3}(?!\d))/g, '').replace(/[.,](?=.*[.,])/g, '');
  return Math.round(Number(decimal.replace(',', '.')) * 100) / 100;
}
