import { inject, Injectable } from '@angular/core';
import { statusOf } from '@/http-service/server-error';
import { SignOutService } from '@/util/account/sign-out.service';
import { linkIn } from '@/util/navigation/addresses';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { PlatformService } from '@/util/platform/platform.service';

/** What a page does with a failed request that it has no answer of its own for. */
@Injectable({ providedIn: 'root' })
export class FailureService {
  private readonly signOut = inject(SignOutService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly platform = inject(PlatformService);

  private ending: Promise<void> | null = null;

  /** Ends the session when the server no longer knows it; `tell` is the page's own notice of any other failure. */
  async report(error: unknown, tell = () => this.notice.showError()): Promise<void> {
    if (statusOf(error) === 401) {
      await this.endSession();
    } else {
      tell();
    }
  }

  /** Once, however many requests find the session gone. A page on which something is being written stays open. */
  endSession(): Promise<void> {
    return (this.ending ??= this.leave().finally(() => (this.ending = null)));
  }

  private async leave(): Promise<void> {
    if (this.navigation.activePage() === 'LoginPage') return;
    if (this.navigation.holdsWriting()) return this.notice.showUnsaved();
    // Who came by the e-mailed link of a report comes back to it with the next session.
    const link = linkIn(location.pathname + location.hash, this.platform.isWeb);
    await this.signOut.leave({ hasExpired: true, report: link?.params?.hash });
    this.notice.showUnauthorized();
  }
}
