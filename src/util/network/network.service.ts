import { inject, Injectable, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { onNetworkChange } from '@/util/device/network';
import { NoticeDialog } from '@/util/notice/notice-dialog/notice-dialog';
import { NoticeDialogs } from '@/util/notice/notice-dialogs';

/** Tells the user when the network goes away and when it is back, once for each change. */
@Injectable({ providedIn: 'root' })
export class NetworkService {
  private readonly dialogs = inject(NoticeDialogs);
  private readonly translate = inject(TranslateService);
  private readonly online = signal(navigator.onLine);
  private toldOnline = true;
  private takeBack?: () => void;

  readonly isOnline = this.online.asReadonly();

  /** Called once, at the start. */
  initializeNetworkEvents(): Promise<void> {
    return onNetworkChange((online) => {
      this.online.set(online);
      if (online === this.toldOnline) return;
      this.toldOnline = online;
      if (online) this.tell('common.warning', 'common.connection_reestablished');
      else this.tell('common.you_are_offline', 'common.check_your_internet');
    });
  }

  /** In place of what was told before, which is no longer true. */
  private tell(title: string, text: string): void {
    this.takeBack?.();
    const until = new Promise<void>((resolve) => (this.takeBack = resolve));
    const texts = this.translate.instant([title, text]);
    const notice = {
      title: texts[title],
      message: texts[text],
      icon: 'info',
      buttons: [{ text: 'Ok' }],
    } as const;
    void this.dialogs.open(NoticeDialog, notice, { until });
  }
}
