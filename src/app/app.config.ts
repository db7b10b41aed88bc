/*
 * Gathers what the application is started with: error listeners, the sanitizer, the pages, the
 * interface kit and the texts.
 */
import { type ApplicationConfig, provideBrowserGlobalErrorListeners, Sanitizer } from '@angular/core';
import { provideTranslateLoader, provideTranslateService } from '@ngx-translate/core';
import { PageSanitizer } from '@/util/markup/page-sanitizer';
import { dialogEnters, dialogLeaves, pageMoves } from '@/util/navigation/motion';
import { TextLoader } from '@/util/texts/text-loader';
import { provideKit } from './kit';
import { providePages } from './pages';

/**
 * `useExisting` makes Angular's `Sanitizer` token and `PageSanitizer` one and the same instance.
 * The wish for reduced motion is read once, when this module loads, so a change to it counts from
 * the next start.
 */
export const appConfig: ApplicationConfig = {
  providers: [
    provideBrowserGlobalErrorListeners(),
    { provide: Sanitizer, useExisting: PageSanitizer },
    providePages(),
    provideKit({
      mode: 'md',
      useSetInputAPI: true,
      navAnimation: pageMoves,
      modalEnter: dialogEnters,
      modalLeave: dialogLeaves,
      animated: !matchMedia('(prefers-reduced-motion: reduce)').matches,
    }),
    provideTranslateService({
      loader: provideTranslateLoader(TextLoader),
      lang: 'pt-br',
      fallbackLang: 'pt-br',
    }),
  ],
};
