import { inject, Injectable } from '@angular/core';
import { CONFIG } from '@/config/config';
import { openOutside } from '@/util/device/browser';
import { safeStoreAddress } from '@/util/markup/safe-address';
import { NoticeService } from '@/util/notice/notice.service';
import { PlatformService } from '@/util/platform/platform.service';

/** Where the phone gets the current version of the app. */
@Injectable({ providedIn: 'root' })
export class AppStoreService {
  private readonly platform = inject(PlatformService);
  private readonly notice = inject(NoticeService);

  /** A desktop browser has no store, and nothing happens there. */
  openStorePage(): void {
    const { type } = this.platform;
    if (type === 'core') return;
    const link = type === 'ios' ? CONFIG.APP?.LINK_ITUNES : CONFIG.APP?.LINK_GOOGLE_PLAY;
    const address = safeStoreAddress(link?.replace(' ', ''));
    if (address) openOutside(address);
    else this.notice.showError();
  }
}
