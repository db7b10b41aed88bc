import { inject, Injectable, Injector } from '@angular/core';
import type { TranslateLoader, TranslationObject } from '@ngx-translate/core';
import { defer, type Observable } from 'rxjs';
import { NoticeService } from '@/util/notice/notice.service';

/** After this long (milliseconds) an answer counts as lost. */
const LONGEST_WAIT = 30_000;

/** Reads the text table of a language from the application's own files. */
@Injectable()
export class TextLoader implements TranslateLoader {
  private readonly injector = inject(Injector);
  /** Those that have arrived or are on their way. */
  private readonly tables = new Set<Promise<TranslationObject>>();
  private asking: Promise<void> | null = null;

  getTranslation(language: string): Observable<TranslationObject> {
    return defer(() => this.load(language));
  }

  /** Without any table nothing can be read, so the first one is asked for until it comes. */
  private async load(language: string): Promise<TranslationObject> {
    for (;;) {
      const table = fetchTable(language);
      this.tables.add(table);
      try {
        return await table;
      } catch (error) {
        this.tables.delete(table);
        const hasAnother = await Promise.any(this.tables).then(Boolean, () => false);
        if (hasAnother) throw error;
        await (this.asking ??= this.askAgain().finally(() => (this.asking = null)));
      }
    }
  }

  /** In both languages: the notice cannot know which one the user reads. */
  private async askAgain(): Promise<void> {
    // Asked for only now, because notices need the service that this loader serves.
    await this.injector.get(NoticeService).ask({
      icon: 'warning',
      title: 'Os textos não chegaram · The texts did not arrive',
      message: 'Verifique sua conexão com a internet.<br>Check your internet connection.',
      enableBackdropDismiss: false,
      buttons: [{ text: 'Tentar de novo · Try again' }],
    });
  }
}

async function fetchTable(language: string): Promise<TranslationObject> {
  const signal = AbortSignal.timeout(LONGEST_WAIT);
  const answer = await fetch(`./assets/i18n/${language}.json`, { signal });
  return (await answer.json()) as TranslationObject;
}
