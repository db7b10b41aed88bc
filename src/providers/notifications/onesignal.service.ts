import { inject, Injectable } from '@angular/core';
import { CONFIG } from '@/config/config';
import { devicePush } from '@/util/device/push';
import { PlatformService } from '@/util/platform/platform.service';

/** Registers the installed app for push notifications; a browser is registered by `startWebPush`. */
@Injectable({ providedIn: 'root' })
export class OnesignalService {
  private readonly platform = inject(PlatformService);
  private started = false;

  /** Push stays off for this run when the server's configuration brought no application identifier. */
  async start(onTap: (data: object | undefined) => void): Promise<void> {
    const appId = CONFIG.ONESIGNAL?.APPID;
    if (!this.platform.isApp || !appId) return;
    await devicePush.start(appId, onTap);
    this.started = true;
  }

  /** The identifier by which the server reaches this device; null in a browser. */
  async getNotificationId(): Promise<string | null> {
    if (!this.platform.isApp) return null;
    // Android closes an app that asks the push service before it was started.
    const id = this.started ? await devicePush.subscriptionId().catch(() => null) : null;
    return id ?? 'regIdCaptureError';
  }
}
