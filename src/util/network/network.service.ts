import { inject, Injectable } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { onNetworkChange } from '@/util/device/network';
import { NoticeService } from '@/util/notice/notice.service';

/** Tells the user when the network goes away and when it is back, once for each change. */
@Injectable({ providedIn: 'root' })
export class NetworkService {
  private readonly notice = inject(NoticeService);
  private readonly translate = inject(TranslateService);
  private online = true;

  /** Called once, at the start. */
  initializeNetworkEvents(): Promise<void> {
    return onNetworkChange((online) => {
      if (online === this.online) return;
      this.online = online;
      if (online) {
        this.notice.feedbackByKey('common.warning', 'common.connection_reestablished');
      } else {
        const text = this.translate.instant('common.check_your_internet');
        this.notice.showMessage(this.translate.instant('common.you_are_offline'), text);
      }
    });
  }
}
