import { inject, Injectable, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { onNetworkChange } from '@/util/device/network';
import { NoticeService } from '@/util/notice/notice.service';

/** Tells the user when the network goes away and when it is back, once for each change. */
@Injectable({ providedIn: 'root' })
export class NetworkService {
  private readonly notice = inject(NoticeService);
  private readonly translate = inject(TranslateService);
  private readonly online = signal(navigator.onLine);
  private toldOnline = true;

  readonly isOnline = this.online.asReadonly();

  /** Called once, at the start. */
  initializeNetworkEvents(): Promise<void> {
    return onNetworkChange((online) => {
      this.online.set(online);
      if (online === this.toldOnline) return;
      this.toldOnline = online;
      if (online) {
        this.notice.feedbackByKey('common.warning', 'common.connection_reestablished');
      } else {
        const text = this.translate.instant('common.check_your_internet');
        this.notice.showMessage(this.translate.instant('common.you_are_offline'), text);
      }
    });
  }
}
