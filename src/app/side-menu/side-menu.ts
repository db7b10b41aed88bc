import { Component, computed, inject, signal } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { CONFIG } from '@/config/config';
import { AuthService } from '@/providers/auth/auth.service';
import { SessionService } from '@/providers/session/session.service';
import { AlertService } from '@/util/alert/alert.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { DestinationsService } from '../destinations.service';
import { MENU, type MenuGroup, type MenuLink } from './menu-entries';
import { SideMenuState } from './side-menu-state';

/** The desktop's way into every module: a rail of icons that opens under the pointer and for the keyboard. */
@Component({
  selector: 'pm-side-menu',
  imports: [IonIcon, TranslatePipe],
  templateUrl: './side-menu.html',
  styleUrl: './side-menu.scss',
  host: { '[class.pinned]': 'menu.pinned()' },
})
export class SideMenu {
  protected readonly menu = inject(SideMenuState);
  protected readonly session = inject(SessionService);
  protected readonly destinations = inject(DestinationsService);
  private readonly navigation = inject(NavigationService);
  private readonly auth = inject(AuthService);
  private readonly alerts = inject(AlertService);
  private readonly notice = inject(NoticeService);
  private readonly translate = inject(TranslateService);

  protected readonly version = CONFIG.APP_CURRENT_VERSION;
  protected readonly page = computed(() => this.navigation.activePage() ?? '');
  protected readonly entries = computed(() => MENU.filter(({ shown }) => shown(this.session)));
  protected readonly openGroup = signal<MenuGroup | null>(null);

  protected isGroup(entry: MenuLink | MenuGroup): entry is MenuGroup {
    return 'entries' in entry;
  }

  protected linksOf({ entries }: MenuGroup): readonly MenuLink[] {
    return entries.filter(({ shown }) => shown(this.session));
  }

  protected toggle(group: MenuGroup): void {
    this.openGroup.update((open) => (open === group ? null : group));
  }

  /** A click leaves the focus behind; only the keyboard's keeps the menu open. */
  protected focusEntered({ target }: FocusEvent): void {
    if ((target as HTMLElement).matches(':focus-visible')) this.menu.inUse.set(true);
  }

  protected focusLeft({ currentTarget, relatedTarget }: FocusEvent): void {
    const menu = currentTarget as HTMLElement;
    if (!menu.contains(relatedTarget as Node | null) && !menu.matches(':hover')) this.menu.inUse.set(false);
  }

  protected logout(): void {
    this.notice.showConfirmation({
      icon: 'info',
      title: this.translate.instant('common.logout_notice_title'),
      message: this.translate.instant('common.logout_notice'),
      enableBackdropDismiss: false,
      buttons: [
        { text: this.translate.instant('common.return'), value: 'back' },
        {
          text: this.translate.instant('common.logout'),
          value: 'logout',
          handler: () => void this.endSession(),
        },
      ],
    });
  }

  private async endSession(): Promise<void> {
    this.menu.enabled.set(false);
    this.alerts.closeAlertsFiveStar();
    this.alerts.closeAlertsInfo();
    void this.auth.logout();
    await this.navigation.setRoot('LoginPage');
  }
}
