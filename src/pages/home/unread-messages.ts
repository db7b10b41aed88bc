import { inject, signal } from '@angular/core';
import { UsersService } from '@/providers/chat/users.service';
import { SessionService } from '@/providers/session/session.service';
import { Lifetime, type Stop } from '@/util/lifetime/lifetime';
import { PlatformService } from '@/util/platform/platform.service';

/** The live count on a home's chat button. The desktop's button has none. */
export class UnreadMessages {
  private readonly users = inject(UsersService);
  private readonly session = inject(SessionService);
  private readonly isWeb = inject(PlatformService).isWeb;
  private readonly lifetime = new Lifetime();
  private readonly count = signal(0);
  private stop: Stop | undefined;

  readonly total = this.count.asReadonly();

  /** In place of the listener before, which may never have got a line. The first call loads the chat's client. */
  countNotReadMessages(): void {
    this.stop?.();
    const { id, company } = this.session.user() ?? {};
    if (this.isWeb || !id || !company || !this.session.hasPermission('view-chat')) return;
    this.stop = this.lifetime.hold(() =>
      this.users.countTotalNoReadMessages(company.id, id, (total) => this.count.set(total)),
    );
  }
}
