import { type ApplicationConfig, provideBrowserGlobalErrorListeners, Sanitizer } from '@angular/core';
import { provideIonicAngular } from '@ionic/angular';
import { provideTranslateLoader, provideTranslateService } from '@ngx-translate/core';
import { PageSanitizer } from '@/util/markup/page-sanitizer';
import { TextLoader } from './text-loader';

export const appConfig: ApplicationConfig = {
  providers: [
    provideBrowserGlobalErrorListeners(),
    { provide: Sanitizer, useExisting: PageSanitizer },
    provideIonicAngular({
      mode: 'md',
      useSetInputAPI: true,
      // Texts of notices are cleaned before they are shown.
      innerHTMLTemplatesEnabled: true,
      animated: !matchMedia('(prefers-reduced-motion: reduce)').matches,
    }),
    provideTranslateService({
      loader: provideTranslateLoader(TextLoader),
      lang: 'pt-br',
      fallbackLang: 'pt-br',
    }),
  ],
};
