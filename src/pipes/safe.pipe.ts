import { Pipe, type PipeTransform } from '@angular/core';
import { cleanMarkup } from '@/util/markup/clean-markup';
import { safeWebAddress } from '@/util/markup/safe-address';

/** What is left of a foreign value that may be shown. */
const CHECKS = {
  html: cleanMarkup,
  style: (value: string) => value,
  script: () => '',
  url: (value: string) => safeWebAddress(value) ?? '',
  resourceUrl: (value: string) => safeWebAddress(value) ?? '',
} as const;

/** Foreign markup, or the address of a link or frame, as the page may take it. */
@Pipe({ name: 'safe' })
export class SafePipe implements PipeTransform {
  transform(value: string | null | undefined, kind: keyof typeof CHECKS = 'html'): string {
    if (!Object.hasOwn(CHECKS, kind)) throw new Error(`Invalid safe type specified: ${kind}`);
    return value ? CHECKS[kind](value) : '';
  }
}
