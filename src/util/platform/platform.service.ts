import { Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';

/** The system names that the flag and version services know; "core" is a desktop browser. */
export type PlatformType = 'ios' | 'android' | 'core';

/**
 * Where the application runs. There are three kinds: the desktop browser (`isWeb`), a phone's own
 * browser (phone layout, nothing native) and the installed app (`isApp`).
 */
@Injectable({ providedIn: 'root' })
export class PlatformService {
  readonly isApp: boolean = Capacitor.isNativePlatform();
  readonly isAndroid: boolean = /android/i.test(navigator.userAgent);
  readonly isIos: boolean =
    /iphone|ipad|ipod/i.test(navigator.userAgent) ||
    (/macintosh/i.test(navigator.userAgent) && navigator.maxTouchPoints > 1);
  readonly type: PlatformType = this.isIos ? 'ios' : this.isAndroid ? 'android' : 'core';
  readonly isWeb: boolean = !this.isApp && this.type === 'core';
}
