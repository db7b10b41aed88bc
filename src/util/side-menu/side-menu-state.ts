import { computed, Injectable, signal } from '@angular/core';

/** The web side menu as others switch it and lay themselves out by it. */
@Injectable({ providedIn: 'root' })
export class SideMenuState {
  /** Switched by the sign-in, the company choice and the pages that need the whole width. */
  readonly enabled = signal(false);

  /** The pointer or the keyboard is in the menu. */
  readonly inUse = signal(false);
  /** The user keeps the menu open. */
  readonly pinned = signal(false);

  readonly expanded = computed(() => this.enabled() && (this.inUse() || this.pinned()));
}
