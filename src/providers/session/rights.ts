import type { RolesEnum } from '@/Enums/roles.enum';
import type { Permission } from '@/interfaces/account/permission';
import type { CompanyModule } from '@/interfaces/account/user';

/** What a rule on who sees or opens something may ask about the signed-in user. */
export interface Rights {
  /** One of these. */
  hasRole(...roles: readonly RolesEnum[]): boolean;
  hasPermission(name: Permission): boolean;
  moduleActive(code: CompanyModule['code']): boolean;
  isStore(): boolean;
  isSupplier(): boolean;
}
