import { PAGES } from '@/app/pages';
import '@/util/markup/trusted-types';
import { bootstrapApplication } from '@angular/platform-browser';
import { appConfig } from '@/app/app.config';
import { PAGE_REGISTRY } from '@/util/navigation/page-registry';
import { SAMPLES } from './navigation/samples';
import { WorkbenchApp } from './workbench-app';

/**
 * The workbench: a second application around the same services and dialogs, where developers look at what no
 * page opens yet. It is served by the local server under "/workbench/" and is no part of what is shipped.
 */
bootstrapApplication(WorkbenchApp, {
  providers: [
    appConfig.providers,
    {
      provide: PAGE_REGISTRY,
      useValue: {
        ...PAGES,
        ...SAMPLES,
        HomePage: { load: async () => ({ HomePage: (await import('./workbench.page')).WorkbenchPage }) },
      },
    },
  ],
}).catch((error) => console.error(error));
