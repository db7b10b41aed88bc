import { computed, effect, inject, Injectable, signal } from '@angular/core';
import type { RolesEnum } from '@/Enums/roles.enum';
import type { Permission } from '@/interfaces/account/permission';
import type { CompanyModule } from '@/interfaces/account/user';
import type { Rights } from '@/providers/session/rights';
import { SessionService } from '@/providers/session/session.service';

/** The home asks the server for the permissions anew; the menu gives it this long (milliseconds). */
const PERMISSIONS_DELAY = 2000;

/** The user's rights as the menu sees them: what needs a permission appears a moment after the rest. */
@Injectable({ providedIn: 'root' })
export class MenuRights implements Rights {
  private readonly session = inject(SessionService);
  private readonly settled = signal(false);

  readonly isStore = this.session.isStore;
  readonly isSupplier = this.session.isSupplier;

  constructor() {
    const userId = computed(() => this.session.user()?.id);
    effect((onCleanup) => {
      this.settled.set(false);
      if (userId() === undefined) return;
      const delay = setTimeout(() => this.settled.set(true), PERMISSIONS_DELAY);
      onCleanup(() => clearTimeout(delay));
    });
  }

  hasRole(...roles: readonly RolesEnum[]): boolean {
    return this.session.hasRole(...roles);
  }

  hasPermission(name: Permission): boolean {
    return this.settled() && this.session.hasPermission(name);
  }

  moduleActive(code: CompanyModule['code']): boolean {
    return this.session.moduleActive(code);
  }
}
