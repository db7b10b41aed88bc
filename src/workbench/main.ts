import '@/util/markup/trusted-types';
import { bootstrapApplication } from '@angular/platform-browser';
import { appConfig } from '@/app/app.config';
import { PAGE_REGISTRY, PAGES } from '@/app/pages';
import { SAMPLE_DIALOG, SAMPLE_PAGE } from './navigation/sample-steps';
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
        HomePage: () => import('./workbench.page').then((m) => m.WorkbenchPage),
        [SAMPLE_DIALOG]: () => import('./navigation/sample.dialog').then((m) => m.SampleDialog),
        [SAMPLE_PAGE]: () => import('./navigation/sample.page').then((m) => m.SamplePage),
      },
    },
  ],
}).catch((error) => console.error(error));
