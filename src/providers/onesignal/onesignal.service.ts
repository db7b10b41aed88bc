import { inject, Injectable } from '@angular/core';
import { CONFIG } from '@/config/config';
import { devicePush } from '@/util/device/push';
import { PlatformService } from '@/util/platform/platform.service';

/** Registers the installed app for push notifications; a browser is registered by `startWebPush`. */
@Injectable({ providedIn: 'root' })
export class OnesignalService {
  private readonly platform = inject(PlatformService);

  /** Push stays off for this run when the server's configuration brought no application identifier. */
  async start(onTap: (data: object | undefined) => void): Promise<void> {
    const appId = CONFIG.ONESIGNAL?.APPID;
    if (this.platform.isApp && appId) await devicePush.start(appId, onTap);
  }

  /** The identifier by which the server reaches this device; null in a browser. */
  async getNotificationId(): Promise<string | null> {
    if (!this.platform.isApp) return null;
    const id = await devicePush.subscriptionId().catch(() => null);
    return id ?? 'regIdCaptureError';
  }
}
