import { inject, Injectable } from '@angular/core';
import { DEPLOYMENT } from '@/config/config';
import { SessionService } from '@/providers/session/session.service';
import { PlatformService } from '@/util/platform/platform.service';

type Call = readonly unknown[];

/** The functions that a company's own customer-experience tracker puts on the page. Most pages have none. */
interface TrackedWindow {
  readonly customerTracking?: (...call: Call) => void;
  readonly customerSurvey?: (...call: Call) => void;
}

/** Tells the company's tracker, where there is one, who does what. */
@Injectable({ providedIn: 'root' })
export class UsageTrackingService {
  private readonly session = inject(SessionService);
  private readonly platform = inject(PlatformService);

  /** `description` is what the reports of the tracker show. */
  screen(description: string, { alsoOnIos = false } = {}): void {
    this.send('screen', description, { alsoOnIos });
  }

  action(description: string): void {
    this.send('action', description);
  }

  /** Lets the tracker ask the user how satisfied they are. Returns what takes the question away again. */
  startSurvey(): () => void {
    const user = this.trackedUser();
    if (user) {
      tell(
        'customerSurvey',
        ['authorize', DEPLOYMENT.surveyKey],
        ['identify', { external_id_client: user.companyId, email: user.email }],
        ['start', 'nps'],
      );
    }
    return () => tell('customerSurvey', ['clear', 'nps', 'all']);
  }

  private send(kind: 'screen' | 'action', description: string, { alsoOnIos = false } = {}): void {
    const user = this.trackedUser({ alsoOnIos });
    if (user)
      tell('customerTracking', ['currentUser', user.companyId, user.email], ['send', kind, description]);
  }

  private trackedUser({ alsoOnIos = false } = {}): {
    readonly companyId: number;
    readonly email: string;
  } | null {
    const user = this.session.user();
    return user?.company && (alsoOnIos || !this.platform.isIos)
      ? { companyId: user.company.id, email: user.email }
      : null;
  }
}

function tell(receiver: keyof TrackedWindow, ...calls: readonly Call[]): void {
  try {
    for (const call of calls) (window as TrackedWindow)[receiver]?.(...call);
  } catch (error) {
    // A fault of the tracker must not make what the user did look failed.
    console.debug(error);
  }
}
