import { inject } from '@angular/core';
import { Lifetime } from '@/util/lifetime/lifetime';
import { AlertService, type TypedNotification } from './alert.service';

/** Shows its alerts one after the other, and the same not twice in a row: of two that open at once, one would be lost. */
export class AlertsInTurn {
  private readonly alerts = inject(AlertService);
  private readonly lifetime = new Lifetime();
  private readonly unread = new Set<string>();
  private last: Promise<unknown> = Promise.resolve();

  notify(alert: TypedNotification): void {
    const text = JSON.stringify(alert);
    if (this.unread.has(text)) return;
    this.unread.add(text);
    this.last = this.last
      .then(async () => {
        if (alert.stays || !this.lifetime.hasEnded) await this.alerts.notify(alert);
      })
      .finally(() => this.unread.delete(text));
  }
}
