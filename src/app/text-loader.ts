import type { TranslateLoader, TranslationObject } from '@ngx-translate/core';
import { defer, type Observable } from 'rxjs';

/** Reads the text table of a language from the application's own files. */
export class TextLoader implements TranslateLoader {
  getTranslation(language: string): Observable<TranslationObject> {
    return defer(async () => {
      const answer = await fetch(`./assets/i18n/${language}.json`);
      return (await answer.json()) as TranslationObject;
    });
  }
}
