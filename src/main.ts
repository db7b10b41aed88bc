import '@/util/markup/trusted-types';
import { bootstrapApplication } from '@angular/platform-browser';
import { appConfig } from '@/app/app.config';
import { PelomarApp } from '@/app/pelomar-app';
import { provideEarlyConfiguration } from '@/app/run-time-configuration';

bootstrapApplication(PelomarApp, { providers: [appConfig.providers, provideEarlyConfiguration()] }).catch(
  (error) => console.error(error),
);

// Safari breaks off the requests of a page that is left, and shows it again after a step back: without them, a start never ends.
window.addEventListener('pageshow', ({ persisted }) => {
  if (persisted && !document.querySelector('ion-nav > .ion-page')) location.reload();
});
