import '@/util/markup/trusted-types';
import { bootstrapApplication } from '@angular/platform-browser';
import { appConfig } from '@/app/app.config';
import { PelomarApp } from '@/app/pelomar-app';

bootstrapApplication(PelomarApp, appConfig).catch((error) => console.error(error));
