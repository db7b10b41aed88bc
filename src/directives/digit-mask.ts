import { ElementRef, inject } from '@angular/core';

const digitsOf = (text: string): string => text.replace(/\D/g, '');

/**
 * Keeps the text field of the directive that calls this in the form that `show` gives to the digits typed.
 * A deletion that took only a sign at the end takes the digit before it as well.
 */
export function maskDigits(show: (digits: string) => string): void {
  const field = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  let before = '';
  field.addEventListener('beforeinput', () => (before = digitsOf(field.value)));
  field.addEventListener(
    'input',
    (event) => {
      let digits = digitsOf(field.value);
      const typed = digitsOf(field.value.slice(0, field.selectionStart ?? undefined)).length;
      const atEnd = typed === digits.length;
      const isDeletion = (event as InputEvent).inputType === 'deleteContentBackward';
      if (isDeletion && atEnd && digits === before) digits = digits.slice(0, -1);
      field.value = show(digits);
      if (!atEnd) placeCaret(field, typed);
    },
    // Before the form reads the field.
    { capture: true },
  );
}

/** Puts the caret behind the nth digit. */
function placeCaret(field: HTMLInputElement, digits: number): void {
  let position = 0;
  for (let left = digits; left > 0; position++) if (/\d/.test(field.value[position])) left--;
  field.setSelectionRange(position, position);
}
