import {
  afterRenderEffect,
  Component,
  computed,
  DestroyRef,
  type ElementRef,
  inject,
  viewChild,
} from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { AvatarComponent } from '@/components/avatar/avatar.component';
import { CONFIG } from '@/config/config';
import { SessionService } from '@/providers/session/session.service';
import { Lifetime } from '@/util/lifetime/lifetime';
import { NavigationService } from '@/util/navigation/navigation.service';
import { DestinationsService } from '@/util/destinations/destinations.service';
import { SignOutService } from '@/util/account/sign-out.service';
import { MENU, type MenuEntry, type MenuGroup, type MenuLink } from './menu-entries';
import { SideMenuState } from '@/util/side-menu/side-menu-state';
import { MenuRights } from './menu-rights';

/** The desktop's way into every module: a rail of icons that opens under the pointer and for the keyboard. */
@Component({
  selector: 'pm-side-menu',
  imports: [AvatarComponent, IonIcon, TranslatePipe],
  templateUrl: './side-menu.html',
  styleUrl: './side-menu.scss',
  host: { '[class.pinned]': 'menu.pinned()' },
})
export class SideMenu {
  protected readonly menu = inject(SideMenuState);
  protected readonly session = inject(SessionService);
  protected readonly destinations = inject(DestinationsService);
  protected readonly exit = inject(SignOutService);
  private readonly rights = inject(MenuRights);
  private readonly navigation = inject(NavigationService);
  private readonly lifetime = new Lifetime();
  private readonly openGroup = viewChild<ElementRef<HTMLElement>>('openGroup');

  protected readonly version = CONFIG.APP_CURRENT_VERSION;
  protected readonly entries = computed(() => MENU.filter(({ shown }) => shown(this.rights)));

  constructor() {
    // In a low window the entries of the last groups would open out of sight.
    afterRenderEffect(() => {
      this.openGroup()?.nativeElement.parentElement?.scrollIntoView({ block: 'nearest' });
    });
    // A menu that is taken away under the pointer hears of no `mouseleave`.
    inject(DestroyRef).onDestroy(() => this.menu.inUse.set(false));
  }

  protected isGroup(entry: MenuEntry): entry is MenuGroup {
    return 'entries' in entry;
  }

  protected linksOf({ entries }: MenuGroup): readonly MenuLink[] {
    return entries.filter(({ shown }) => shown(this.rights));
  }

  protected isMarked({ marked }: MenuEntry): boolean {
    const page = this.navigation.activePage();
    return page !== null && marked(page);
  }

  protected toggle({ text }: MenuGroup): void {
    this.menu.openGroup.update((open) => (open === text ? null : text));
  }

  /** Most presses bring a loading notice. It takes the pointer, which is gone only once it moves out of the menu. */
  protected pointerLeft({ currentTarget, relatedTarget }: MouseEvent): void {
    if (!(relatedTarget as Element | null)?.closest('ion-loading')) return this.menu.inUse.set(false);
    const menu = currentTarget as HTMLElement;
    const stop = this.lifetime.listen(document, 'mousemove', ({ clientX }) => {
      if (clientX < menu.offsetWidth) return;
      stop();
      this.menu.inUse.set(false);
    });
  }

  /** A click leaves the focus behind; only the keyboard's keeps the menu open. */
  protected focusEntered({ target }: FocusEvent): void {
    if ((target as HTMLElement).matches(':focus-visible')) this.menu.inUse.set(true);
  }

  protected focusLeft({ currentTarget, relatedTarget }: FocusEvent): void {
    const menu = currentTarget as HTMLElement;
    if (!menu.contains(relatedTarget as Node | null) && !menu.matches(':hover')) this.menu.inUse.set(false);
  }
}
