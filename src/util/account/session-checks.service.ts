import { inject, Injectable } from '@angular/core';
import { CONFIG } from '@/config/config';
import { AuthService } from '@/providers/account/auth.service';
import { UserService } from '@/providers/account/user.service';
import { SessionService } from '@/providers/session/session.service';
import { EventsService } from '@/util/events/events.service';
import { FailureService } from '@/util/failure/failure.service';
import { PlatformService } from '@/util/platform/platform.service';

/**
 * What homes and listings ask the server about the session when they are entered. The user hears of no failure
 * but the session's end.
 */
@Injectable({ providedIn: 'root' })
export class SessionChecksService {
  private readonly auth = inject(AuthService);
  private readonly users = inject(UserService);
  private readonly session = inject(SessionService);
  private readonly events = inject(EventsService);
  private readonly failure = inject(FailureService);
  private readonly platform = inject(PlatformService);

  /** True when the session has the permissions of this moment and "permission:reloaded" was published. */
  async reloadPermissions(): Promise<boolean> {
    const answer = await this.ask(() => this.users.reloadPermissions());
    if (answer) this.events.publish(CONFIG.EVENTS.RELOAD_PERMISSIONS);
    return answer !== null;
  }

  /** Ends the session when the company's modules have changed, or the installed app's push registration has. */
  async verify(): Promise<void> {
    const answers = [this.ask(() => this.users.checkModules(this.session.moduleCodes()))];
    if (this.platform.isApp) answers.push(this.ask(() => this.auth.checkRegId()));
    await Promise.all(
      answers.map(async (answer) => {
        if ((await answer)?.holds === false) await this.failure.endSession();
      }),
    );
  }

  /** Null without an answer, and for one that comes when its user has gone. */
  private async ask(request: () => Promise<unknown>): Promise<{ readonly holds: boolean } | null> {
    const isSameSession = this.session.watch();
    try {
      const holds = Boolean(await request());
      return isSameSession() ? { holds } : null;
    } catch (error) {
      if (isSameSession()) await this.failure.report(error, () => undefined);
      return null;
    }
  }
}
