/*
 * Draws the frame of the application and sets it going. Signals from the session and the menu's
 * state decide whether the menu is there, and the navigation tells the active page. After the
 * first rendering the navigation gets the page stack, and only then does the startup begin.
 */
import { afterNextRender, Component, computed, effect, inject, viewChild } from '@angular/core';
import { IonApp } from '@ionic/angular/ion-app';
import { IonNav } from '@ionic/angular/ion-nav';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { AlertDefaultComponent } from '@/components/alert-default/alert-default.component';
import { AlertFiveStarComponent } from '@/components/alert-five-star/alert-five-star.component';
import { AlertInfoComponent } from '@/components/alert-info/alert-info.component';
import { SessionService } from '@/providers/session/session.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { LinksService } from './links.service';
import { SideMenu } from './side-menu/side-menu';
import { SideMenuState } from '@/util/side-menu/side-menu-state';
import { StartupService } from './startup.service';

/** The root view: the stack of pages beside the side menu, and the banners above them. */
@Component({
  selector: 'pelomar-app',
  imports: [
    AlertDefaultComponent,
    AlertFiveStarComponent,
    AlertInfoComponent,
    IonApp,
    IonNav,
    SideMenu,
    TranslatePipe,
  ],
  templateUrl: './pelomar-app.html',
  styleUrl: './pelomar-app.scss',
})
export class PelomarApp {
  private readonly nav = viewChild.required(IonNav);
  private readonly session = inject(SessionService);
  protected readonly menu = inject(SideMenuState);
  private readonly navigation = inject(NavigationService);

  protected readonly activePage = this.navigation.activePage;
  protected readonly isSignedIn = computed(() => this.session.user() !== null);
  protected readonly hasMenu = computed(() => this.menu.enabled() && this.isSignedIn());

  constructor() {
    // Injected here because the callbacks below run later, when `inject` is no longer allowed.
    const startup = inject(StartupService);
    const links = inject(LinksService);
    const translate = inject(TranslateService);
    // Runs again with each change of language, so that the document's `lang` follows the texts.
    effect(() => (document.documentElement.lang = translate.currentLang() ?? 'pt-br'));
    // The required `viewChild` throws when it is read before the view exists. Attaching comes
    // before `start`, so that the startup finds a navigation that has its stack.
    afterNextRender(() => {
      this.navigation.attach(this.nav(), (address) => void links.openAddress(address));
      void startup.start();
    });
  }
}
