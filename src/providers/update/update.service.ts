import { inject, Injectable } from '@angular/core';
import { CONFIG } from '@/config/config';
import { HttpService } from '@/http-service/http.service';
import { openOutside } from '@/util/device/browser';
import { safeStoreAddress } from '@/util/markup/safe-address';
import { NoticeService } from '@/util/notice/notice.service';
import { PlatformService } from '@/util/platform/platform.service';

/** Which version of the app is current, and where the phone gets it. */
@Injectable({ providedIn: 'root' })
export class UpdateService {
  private readonly http = inject(HttpService);
  private readonly platform = inject(PlatformService);
  private readonly notice = inject(NoticeService);

  /** The current version, a text like "2.999.0", when the server knows it. */
  verifyUpdates(): Promise<unknown> {
    const { type } = this.platform;
    return this.http.get('/app/version', type === 'core' ? undefined : { platform: type });
  }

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
