import { inject, Injectable } from '@angular/core';
import { CONFIG } from '@/config/config';
import { AuthService } from '@/providers/auth/auth.service';
import { ConfigCatService } from '@/providers/config-cat/config-cat.service';
import { SessionService } from '@/providers/session/session.service';
import { phoneFrame } from '@/util/device/phone-frame';
import { askForStorage } from '@/util/device/storage-permission';
import { EventsService } from '@/util/events/events.service';
import { emailedAddress } from '@/util/navigation/addresses';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PlatformService } from '@/util/platform/platform.service';
import { startPage } from './destinations.service';
import { LinksService } from './links.service';
import { RunTimeConfiguration } from './run-time-configuration';
import { SideMenuState } from './side-menu/side-menu-state';
import { isOutdated } from './version';

/** After this long the first page opens without the server's configuration, which is taken when it comes. */
const LONGEST_WAIT = 5000;

/** Brings the application from the empty frame to the user's first page. */
@Injectable({ providedIn: 'root' })
export class StartupService {
  private readonly platform = inject(PlatformService);
  private readonly configuration = inject(RunTimeConfiguration);
  private readonly events = inject(EventsService);
  private readonly session = inject(SessionService);
  private readonly auth = inject(AuthService);
  private readonly navigation = inject(NavigationService);
  private readonly links = inject(LinksService);
  private readonly flags = inject(ConfigCatService);
  private readonly menu = inject(SideMenuState);

  async start(): Promise<void> {
    const configured = this.configuration.apply().catch(() => undefined);
    await Promise.race([configured, new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT))]);

    const { isApp, isAndroid, isWeb } = this.platform;
    document.body.classList.toggle('isWeb', isWeb);
    this.startAll([
      () => isApp && phoneFrame.lockPortrait(),
      () => isApp && phoneFrame.colourStatusBar('#66ccff'),
      () => this.openFirstPage(),
      () => this.checkVersion(),
      () => this.session.load(),
      () => this.links.listen(),
      () => isApp && isAndroid && askForStorage(),
    ]);
    this.events.subscribe(CONFIG.EVENTS.USER_CREATED, () => void this.session.load());
    this.events.subscribe(CONFIG.EVENTS.USER_PHOTO_CHANGED, () => void this.session.reloadPhoto());
  }

  /** In this order, none waiting for another: a step that cannot do its work holds up nothing. */
  private startAll(steps: readonly (() => unknown)[]): void {
    for (const step of steps) void (async () => step())().catch((error: unknown) => console.debug(error));
  }

  private async openFirstPage(): Promise<void> {
    const emailed = emailedAddress(location);
    if (emailed) {
      await this.navigation.openAddress(emailed);
      return;
    }
    const user = await this.auth.authenticated();
    this.menu.enabled.set(this.platform.isWeb);
    await this.navigation.setRoot(startPage(user));
  }

  private async checkVersion(): Promise<void> {
    const minimum = await this.flags.getVersionApp(this.platform.type);
    if (!minimum || minimum === 'core' || !isOutdated(CONFIG.APP_CURRENT_VERSION, minimum)) return;
    await this.navigation.openDialog('ForceUpdateAppModal', {}, { backdropDismiss: false, stays: true });
  }
}
