import { type ApplicationConfig, provideBrowserGlobalErrorListeners, Sanitizer } from '@angular/core';
import { mdTransitionAnimation } from '@ionic/core/components';
import { provideTranslateLoader, provideTranslateService } from '@ngx-translate/core';
import { dialogEnters, dialogLeaves } from '@/util/dialog/dialog-motion';
import { PageSanitizer } from '@/util/markup/page-sanitizer';
import { TextLoader } from '@/util/texts/text-loader';
import { provideKit } from './kit';
import { providePages } from './pages';

export const appConfig: ApplicationConfig = {
  providers: [
    provideBrowserGlobalErrorListeners(),
    { provide: Sanitizer, useExisting: PageSanitizer },
    providePages(),
    provideKit({
      mode: 'md',
      useSetInputAPI: true,
      // The kit would fetch it for the first press that opens a page.
      navAnimation: mdTransitionAnimation,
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
