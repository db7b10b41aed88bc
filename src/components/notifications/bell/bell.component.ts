import { booleanAttribute, Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CountComponent } from '@/components/count/count.component';
import { NotificationIcon } from '@/icons/icons/notification.icon';
import { NavigationService } from '@/util/navigation/navigation.service';

/** The way to the notification centre, with the number of unread notifications. Its content replaces the drawing. */
@Component({
  selector: 'pm-bell',
  imports: [CountComponent, NotificationIcon, TranslatePipe],
  template: `
    <button type="button" class="pm-icon-button" (click)="goToNotificationsPage()">
      <ng-content><ion-notification aria-hidden="true" /></ng-content>
      <span class="pm-unseen">{{ 'common.notifications' | translate }}</span>
      @if (!asDot()) {
        <pm-count [of]="unread()" />
      } @else if (unread()) {
        <span class="pm-dot"></span>
        <span class="pm-unseen">{{ unread() }}</span>
      }
    </button>
  `,
  styleUrl: './bell.component.scss',
})
export class BellComponent {
  readonly unread = input.required<number | undefined>();
  /** It shows that there are some, not how many. */
  readonly asDot = input(false, { transform: booleanAttribute });
  /** Opens the notification centre, for a page that has to learn when it closes. */
  readonly opener = input<() => Promise<void>>();

  private readonly navigation = inject(NavigationService);

  protected goToNotificationsPage(): void {
    void (this.opener()?.() ?? this.navigation.push('NotificationsPage'));
  }
}
