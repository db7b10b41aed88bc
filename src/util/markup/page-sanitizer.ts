import { inject, Injectable, type Sanitizer, SecurityContext } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import { cleanMarkup } from './clean-markup';
import { safeWebAddress } from './safe-address';

/**
 * Checks what templates bind: markup (`[innerHTML]`) keeps its formatting, inline styles included, and a frame
 * (`[src]`) shows web addresses only. Angular's own bypass has no effect beside it.
 */
@Injectable({ providedIn: 'root' })
export class PageSanitizer implements Sanitizer {
  private readonly standard = inject(DomSanitizer);

  sanitize(context: SecurityContext, value: unknown): string | null {
    const text = typeof value === 'string' ? value : null;
    switch (context) {
      case SecurityContext.HTML:
        return cleanMarkup(text);
      case SecurityContext.RESOURCE_URL:
        return safeWebAddress(text);
      default:
        return this.standard.sanitize(context, text);
    }
  }
}
