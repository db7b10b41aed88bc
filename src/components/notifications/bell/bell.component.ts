import { Component, inject, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { CountComponent } from '@/components/count/count.component';
import { NavigationService } from '@/util/navigation/navigation.service';

/** The way to the notification centre, with the number of unread notifications. */
@Component({
  selector: 'pm-bell',
  imports: [CountComponent, IonIcon, TranslatePipe],
  template: `
    <button type="button" class="pm-icon-button" (click)="goToNotificationsPage()">
      <ion-icon name="notifications-outline" aria-hidden="true" />
      <span class="pm-unseen">{{ 'common.notifications' | translate }}</span>
      <pm-count [of]="unread()" />
    </button>
  `,
  styles: ':host { display: flex } :host-context(pm-title-bar) { margin-inline-end: -10px }',
})
export class BellComponent {
  readonly unread = input.required<number | undefined>();
  /** Opens the notification centre, for a page that has to learn when it closes. */
  readonly opener = input<() => Promise<void>>();

  private readonly navigation = inject(NavigationService);

  protected goToNotificationsPage(): void {
    void (this.opener()?.() ?? this.navigation.push('NotificationsPage'));
  }
}
