import { inject, Injectable } from '@angular/core';
import { SessionService } from '@/providers/session/session.service';
import { PlatformService } from '@/util/platform/platform.service';

/** The function that a company's own customer-experience tracker puts on the page. Most pages have none. */
interface TrackedWindow {
  readonly customerTracking?: (...call: readonly unknown[]) => void;
}

/** Tells the company's tracker, where there is one, who does what. */
@Injectable({ providedIn: 'root' })
export class UsageTrackingService {
  private readonly session = inject(SessionService);
  private readonly platform = inject(PlatformService);

  /** `description` is what the reports of the tracker show. */
  screen(description: string): void {
    this.send('screen', description);
  }

  action(description: string): void {
    this.send('action', description);
  }

  private send(kind: 'screen' | 'action', description: string): void {
    const { customerTracking: track } = window as TrackedWindow;
    const user = this.session.user();
    if (!track || this.platform.isIos || !user?.company) return;
    try {
      track('currentUser', user.company.id, user.email);
      track('send', kind, description);
    } catch (error) {
      // A fault of the tracker must not make what the user did look failed.
      console.debug(error);
    }
  }
}
