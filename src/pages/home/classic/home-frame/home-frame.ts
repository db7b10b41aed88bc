/*
 * Draws the surroundings that both homes share and leaves the cards to the home itself. All state
 * about loading, messages and notifications stays in the ClassicHome passed in as an input; the
 * frame reads it and sends a pull to refresh back to it. What it adds of its own is the session,
 * the platform and the ways to the profile and the chat.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { AvatarComponent } from '@/components/avatar/avatar.component';
import { CountComponent } from '@/components/count/count.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { MobileMenuItemComponent } from '@/components/mobile-menu-item/mobile-menu-item.component';
import { MobileMenuComponent } from '@/components/mobile-menu/mobile-menu.component';
import { BellComponent } from '@/components/notifications/bell/bell.component';
import { RefresherComponent } from '@/components/refresher/refresher.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { ChatIcon } from '@/icons/icons/chat.icon';
import { SessionService } from '@/providers/session/session.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PlatformService } from '@/util/platform/platform.service';
import type { ClassicHome } from '../classic-home';

/** What stands around the cards of a home: the greeting with chat and bell, and on a phone the two bars. */
@Component({
  selector: 'home-frame',
  imports: [
    AvatarComponent,
    BellComponent,
    ChatIcon,
    CountComponent,
    IonContent,
    ListStateComponent,
    MobileMenuComponent,
    MobileMenuItemComponent,
    NgTemplateOutlet,
    RefresherComponent,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './home-frame.html',
  styleUrl: './home-frame.scss',
  host: { '[class.web]': 'isWeb' },
})
export class HomeFrame {
  /**
   * The home creates this object and passes it in, so the frame and the cards work from the same
   * signals.
   */
  readonly home = input.required<ClassicHome>();
  /** Leaves only the bars. */
  readonly isBlank = input(false);

  private readonly navigation = inject(NavigationService);

  protected readonly session = inject(SessionService);
  protected readonly isWeb = inject(PlatformService).isWeb;
  /**
   * An arrow function, so `this` survives being handed over as a value. The promise resolves at
   * once, because refreshData starts the loading without waiting for it; how long the pull shows
   * is told by the home's own `refreshing` signal.
   */
  protected readonly refresh = async () => this.home().refreshData();

  protected goToProfilePage(): void {
    void this.navigation.push('ProfilePage');
  }

  protected goToChatPage(): void {
    void this.navigation.push('ChatListPage');
  }
}
