import { inject, Injectable } from '@angular/core';
import { StorageService } from '@/providers/storage/storage.service';
import { PlatformService } from '@/util/platform/platform.service';

/** The function that a company's own customer-experience tracker puts on the page. Most pages have none. */
interface TrackedWindow {
  readonly customerTracking?: (...call: readonly unknown[]) => void;
}

/** Tells the company's tracker, where there is one, who does what. */
@Injectable({ providedIn: 'root' })
export class UsageTrackingService {
  private readonly storage = inject(StorageService);
  private readonly platform = inject(PlatformService);

  /** `description` is what the reports of the tracker show. */
  async screen(description: string): Promise<void> {
    const { customerTracking: track } = window as TrackedWindow;
    if (!track || this.platform.isIos) return;
    const user = await this.storage.getUser();
    if (!user?.company) return;
    track('currentUser', user.company.id, user.email);
    track('send', 'screen', description);
  }
}
