import { inject, Injectable, injectAsync } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { CONFIG } from '@/config/config';
import { ConfigCatService } from '@/providers/config-cat/config-cat.service';
import { OnesignalService } from '@/providers/notifications/onesignal.service';
import { startWebPush } from '@/providers/notifications/web-push';
import { SessionService } from '@/providers/session/session.service';
import { StorageService } from '@/providers/storage/storage.service';
import { askForStorage } from '@/util/device/storage-permission';
import { EventsService } from '@/util/events/events.service';
import { PhoneFrameService } from '@/util/lifetime/phone-frame.service';
import { linkIn, type PageAddress } from '@/util/navigation/addresses';
import { BackButtonService } from '@/util/navigation/back-button.service';
import { startPage } from '@/util/navigation/home-page';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PageAccess } from '@/util/navigation/page-access';
import { PAGE_REGISTRY } from '@/util/navigation/page-registry';
import { ReturnService } from '@/util/navigation/return.service';
import { NetworkService } from '@/util/network/network.service';
import { PlatformService } from '@/util/platform/platform.service';
import { wait } from '@/util/wait/wait';
import { countDoubleClicksOnce } from './double-clicks';
import { followKeyboard } from './keyboard';
import { fetchIcons } from './kit';
import { LinksService } from './links.service';
import { RunTimeConfiguration } from './run-time-configuration';
import { SideMenuState } from '@/util/side-menu/side-menu-state';
import { isOutdated } from './version';

/** After this long the first page opens without the server's configuration, which is taken when it comes. */
const LONGEST_WAIT = 5000;

/** After this long (milliseconds) the first page has asked for what it needs, and what may be needed later can follow. */
const REST = 1500;

/** Brings the application from the empty frame to the user's first page. */
@Injectable({ providedIn: 'root' })
export class StartupService {
  private readonly platform = inject(PlatformService);
  private readonly configuration = inject(RunTimeConfiguration);
  private readonly events = inject(EventsService);
  private readonly session = inject(SessionService);
  private readonly storage = inject(StorageService);
  private readonly translate = inject(TranslateService);
  private readonly navigation = inject(NavigationService);
  private readonly access = inject(PageAccess);
  private readonly backButton = inject(BackButtonService);
  private readonly network = inject(NetworkService);
  private readonly links = inject(LinksService);
  private readonly flags = inject(ConfigCatService);
  private readonly push = inject(OnesignalService);
  private readonly pushRouting = injectAsync(() =>
    import('./push/push-routing.service').then((m) => m.PushRoutingService),
  );
  private readonly codeAhead = injectAsync(() =>
    import('./code-ahead.service').then((m) => m.CodeAheadService),
  );
  private readonly frame = inject(PhoneFrameService);
  private readonly menu = inject(SideMenuState);
  private readonly pages = inject(PAGE_REGISTRY);
  private readonly returns = inject(ReturnService);

  async start(): Promise<void> {
    // Before the session is read, so that no later change of it is missed.
    this.startAll([() => this.watchOtherWindows()]);
    const { settled, complete } = this.configuration;
    await Promise.all([Promise.race([settled, wait(LONGEST_WAIT)]), this.readSession()]);

    const { isApp, isAndroid, isIos, isWeb } = this.platform;
    document.body.classList.toggle('isWeb', isWeb);
    this.menu.start();
    const firstPage = this.navigation.openAddress(this.firstPage());
    this.startAll([
      () => this.frame.start(),
      () => isWeb && countDoubleClicksOnce(),
      () => isApp && isIos && followKeyboard(),
      () => this.network.initializeNetworkEvents(),
      () => this.backButton.register(),
      () => (isApp ? this.startPush(Promise.all([complete, firstPage])) : startWebPush()),
      () => this.checkVersion(),
      () => this.links.listen(),
      () => this.returns.watch(),
      () => isApp && isAndroid && askForStorage(),
      () => this.fetchAhead(firstPage),
    ]);
    this.events.subscribe(CONFIG.EVENTS.USER_CREATED, () => void this.session.load());
    this.events.subscribe(CONFIG.EVENTS.USER_PHOTO_CHANGED, () => void this.session.reloadPhoto());
  }

  /** In this order, none waiting for another: a step that cannot do its work holds up nothing. */
  private startAll(steps: readonly (() => unknown)[]): void {
    for (const step of steps) void (async () => step())().catch((error: unknown) => console.debug(error));
  }

  /** No page opens before its texts are there, in another language when those of the user's did not come. */
  private async readSession(): Promise<void> {
    await this.session.load();
    // Its code comes while the server's configuration does. A failure is told when the page opens.
    this.pages[this.firstPage().name].load().catch(() => undefined);
    if (this.session.user()) fetchIcons().catch(() => undefined);
    await firstValueFrom(this.translate.get('common.start')).catch(() => undefined);
  }

  private firstPage(): PageAddress {
    const { pathname, hash } = location;
    return linkIn(pathname + hash, this.platform.isWeb) ?? { name: startPage(this.session.user()) };
  }

  /** A page opened by a tap lies above the first page. */
  private async startPush(ready: Promise<unknown>): Promise<void> {
    await ready;
    await this.push.start(async (data) => (await this.pushRouting()).redirectTo(data));
  }

  /**
   * The user has done something elsewhere exactly when they come back to this window. One that is still in sight hears of
   * it at once: the press that brings them back may be one that saves.
   */
  private watchOtherWindows(): void {
    const check = () => document.hidden || void this.access.leaveToOthers();
    window.addEventListener('focus', check);
    // A phone's browser changes between its windows without that event.
    document.addEventListener('visibilitychange', check);
    this.storage.watchOtherWindows(() => void this.followSignIn().then(check));
  }

  /** Whoever has signed in by another window finds no sign-in page here. */
  private async followSignIn(): Promise<void> {
    await this.session.whenLoaded();
    if (this.firstPage().name === 'LoginPage' && (await this.storage.getUser())) location.reload();
  }

  private async fetchAhead(firstPage: Promise<void>): Promise<void> {
    await firstPage;
    await wait(REST);
    (await this.codeAhead()).start();
  }

  private async checkVersion(): Promise<void> {
    const minimum = await this.flags.getVersionApp(this.platform.type);
    if (!minimum || minimum === 'core' || !isOutdated(CONFIG.APP_CURRENT_VERSION, minimum)) return;
    await this.navigation.openDialog('ForceUpdateAppModal', {}, { backdropDismiss: false, stays: true });
  }
}
