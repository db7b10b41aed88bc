import { computed, inject, Injectable, signal } from '@angular/core';
import type { Stop } from '@/util/lifetime/lifetime';
import { whileShown } from '@/util/lifetime/while-shown';
import { PlatformService } from '@/util/platform/platform.service';

/** The web side menu as others switch it and lay themselves out by it. It outlives the menu's view. */
@Injectable({ providedIn: 'root' })
export class SideMenuState {
  private readonly platform = inject(PlatformService);
  private readonly started = signal(false);
  /** How many of the pages shown need the whole width. */
  private readonly hiders = signal(0);

  readonly enabled = computed(() => this.platform.isWeb && this.started() && this.hiders() === 0);

  /** The pointer or the keyboard is in the menu. */
  readonly inUse = signal(false);
  /** The user keeps the menu open. */
  readonly pinned = signal(false);
  /** The text key of the group whose entries show. */
  readonly openGroup = signal<string | null>(null);

  readonly expanded = computed(() => this.enabled() && (this.inUse() || this.pinned()));

  /** Called once, when the texts are there. */
  start(): void {
    this.started.set(true);
  }

  hide(): Stop {
    this.hiders.update((count) => count + 1);
    return () => this.hiders.update((count) => count - 1);
  }
}

/** In the constructor of a page that has the whole width while it is shown. */
export function withoutSideMenu(): void {
  const menu = inject(SideMenuState);
  whileShown(() => menu.hide());
}
