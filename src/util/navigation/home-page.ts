import { RolesEnum } from '@/Enums/roles.enum';
import type { User } from '@/interfaces/account/user';

/** The page on which a user starts. */
export function startPage(user: User | null) {
  if (!user) return 'LoginPage';
  if (user.roleParent === RolesEnum.SUPERADM && user.company?.has_sub_companies) return 'SelectCompanyPage';
  return homePage(user);
}

/** The home of the user's kind. A carrier has the same one in every role. */
export function homePage(user: User | null) {
  if (user?.isSupplier) return 'ChecklistListingSupplierPage';
  return user?.roleParent === RolesEnum.LOJA ? 'HomeStorePage' : 'HomePage';
}
