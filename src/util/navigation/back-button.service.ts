import { effect, inject, Injectable, Injector } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { StorageService } from '@/providers/storage/storage.service';
import { appShell } from '@/util/device/app-shell';
import { NoticeService } from '@/util/notice/notice.service';
import { PlatformService } from '@/util/platform/platform.service';
import { NavigationService } from './navigation.service';

/** Within this time (milliseconds) a second press on a root page leaves the app. */
const SECOND_PRESS = 1500;

/** Above the kit's own handlers, which know nothing of our pages. */
const PRIORITY = 101;

/** The event by which the kit asks who wants a press of the phone's back button. */
type BackButtonEvent = CustomEvent<{ register(priority: number, handler: () => void): void }>;

/** Leads a press of the phone's back button into the application, and out of it from a root page. */
@Injectable({ providedIn: 'root' })
export class BackButtonService {
  private readonly platform = inject(PlatformService);
  private readonly navigation = inject(NavigationService);
  private readonly storage = inject(StorageService);
  private readonly notice = inject(NoticeService);
  private readonly translate = inject(TranslateService);
  private readonly injector = inject(Injector);

  /** Called once, at the start. */
  register(): void {
    if (!this.platform.isApp || !this.platform.isAndroid) return;
    document.addEventListener('ionBackButton', (event) =>
      (event as BackButtonEvent).detail.register(PRIORITY, () => {
        if (!this.navigation.pressBack()) void this.exitOnSecondPress();
      }),
    );
    effect(
      () => {
        this.navigation.activePage();
        void this.storage.setCurrentPageIsInitial(this.navigation.isRoot());
        void this.storage.setExitAlertCount(0);
      },
      { injector: this.injector },
    );
  }

  private async exitOnSecondPress(): Promise<void> {
    if (await this.storage.getExitAlertCount()) {
      await this.storage.setExitAlertCount(0);
      await appShell.exit();
      return;
    }
    this.notice.showToast(this.translate.instant('common.press_again_exit'), SECOND_PRESS);
    await this.storage.setExitAlertCount(1);
    setTimeout(() => void this.storage.setExitAlertCount(0), SECOND_PRESS);
  }
}
