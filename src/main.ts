import '@/util/markup/trusted-types';
import { bootstrapApplication } from '@angular/platform-browser';
import { appConfig } from '@/app/app.config';
import { PelomarApp } from '@/app/pelomar-app';
import { provideEarlyConfiguration } from '@/app/run-time-configuration';

bootstrapApplication(PelomarApp, { providers: [appConfig.providers, provideEarlyConfiguration()] }).catch(
  (error) => console.error(error),
);
