import { afterNextRender, Component, inject, viewChild } from '@angular/core';
import { IonApp } from '@ionic/angular/ion-app';
import { IonNav } from '@ionic/angular/ion-nav';
import { AuthService } from '@/providers/auth/auth.service';
import { NavigationService } from '@/util/navigation/navigation.service';

/** Signs the sample administrator in and shows the workbench. */
@Component({
  selector: 'pelomar-app',
  imports: [IonApp, IonNav],
  template: `<ion-app>
    <div id="ion-view-container-root"><ion-nav [swipeGesture]="false" /></div>
  </ion-app>`,
})
export class WorkbenchApp {
  private readonly nav = viewChild.required(IonNav);

  constructor() {
    const navigation = inject(NavigationService);
    const auth = inject(AuthService);
    afterNextRender(async () => {
      navigation.attach(this.nav(), () => undefined);
      await auth.login({ email: 'admin@pelomar.example', password: 'pelomar', onesignal_id: '' }, 'pt-br');
      await navigation.setRoot('HomePage');
    });
  }
}
