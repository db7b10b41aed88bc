/*
 * Draws the frame of the application, with a navigation container and three alerts that follow the
 * state of the side menu. After the first render it hands the container to the navigation service,
 * logs in, loads the session and only then shows the first page.
 */
import { afterNextRender, Component, inject, viewChild } from '@angular/core';
import { IonApp } from '@ionic/angular/ion-app';
import { IonNav } from '@ionic/angular/ion-nav';
import { SessionService } from '@/providers/session/session.service';
import { SideMenuState } from '@/util/side-menu/side-menu-state';
import { AlertDefaultComponent } from '@/components/alert-default/alert-default.component';
import { AlertFiveStarComponent } from '@/components/alert-five-star/alert-five-star.component';
import { AlertInfoComponent } from '@/components/alert-info/alert-info.component';
import { AuthService } from '@/providers/account/auth.service';
import { NavigationService } from '@/util/navigation/navigation.service';

/** Signs the sample administrator in and shows the workbench. */
@Component({
  selector: 'pelomar-app',
  imports: [AlertDefaultComponent, AlertFiveStarComponent, AlertInfoComponent, IonApp, IonNav],
  template: `<ion-app>
    <div id="ion-view-container-root"><ion-nav [swipeGesture]="false" /></div>
    <pm-alert-info [fixedMenu]="menu.expanded()" />
    <pm-alert-default [fixedMenu]="menu.expanded()" />
    <pm-alert-five-star [fixedMenu]="menu.expanded()" />
  </ion-app>`,
})
export class WorkbenchApp {
  private readonly nav = viewChild.required(IonNav);
  protected readonly menu = inject(SideMenuState);

  constructor() {
    // `inject` works only while the constructor runs, so the services are fetched here and not
    // within the asynchronous callback.
    const navigation = inject(NavigationService);
    const auth = inject(AuthService);
    const session = inject(SessionService);
    // `nav` is a required query and throws when read before the view exists, which is why this
    // waits for a render.
    afterNextRender(async () => {
      navigation.attach(this.nav(), () => undefined);
      await auth.login({ email: 'admin@pelomar.example', password: 'pelomar', onesignal_id: '' }, 'pt-br');
      await session.load();
      await navigation.setRoot('HomePage');
    });
  }
}
