import { Component, inject, viewChild, afterNextRender } from '@angular/core';
import { IonApp } from '@ionic/angular/ion-app';
import { IonNav } from '@ionic/angular/ion-nav';
import { NavigationService } from '@/util/navigation/navigation.service';
import { LinksService } from './links.service';
import { StartupService } from './startup.service';

/** The root view: it holds the stack of pages and starts the application. */
@Component({
  selector: 'pelomar-app',
  imports: [IonApp, IonNav],
  templateUrl: './pelomar-app.html',
})
export class PelomarApp {
  private readonly nav = viewChild.required(IonNav);

  constructor() {
    const navigation = inject(NavigationService);
    const startup = inject(StartupService);
    const links = inject(LinksService);
    afterNextRender(() => {
      navigation.attach(this.nav(), (address) => void links.openAddress(address));
      void startup.start();
    });
  }
}
