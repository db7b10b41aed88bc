/*
 * Ties the names of the account pages and dialogs to a loader and to the conditions for opening
 * them. The login class is imported statically and handed over in a resolved promise; the other
 * classes come by a dynamic import that starts when `load` is called.
 */
import { RolesEnum } from '@/Enums/roles.enum';
import { LoginPage } from '@/pages/account/login/login.page';
import type { Area } from '@/util/navigation/page-registry';

/**
 * `satisfies` checks the entries against `Area` while the exact names stay in the type of the
 * constant.
 */
export const ACCOUNT = {
  ConfirmationTokenPage: {
    load: () => import('@/pages/account/confirmation-token/confirmation-token.page'),
    open: true,
    needsRecord: true,
  },
  // Every first visit shows it, so it comes with the main script.
  LoginPage: { load: () => Promise.resolve({ LoginPage }), open: true },
  ProfilePage: { load: () => import('@/pages/account/profile/profile.page') },
  RecoverPasswordPage: {
    load: () => import('@/pages/account/recover-password/recover-password.page'),
    open: true,
  },
  RecoveryPage: { load: () => import('@/pages/account/recovery/recovery.page'), open: true },
  SelectCompanyPage: {
    load: () => import('@/pages/account/select-company/select-company.page'),
    // Checks a role, not a permission, and ignores the parameters.
    access: (rights) => rights.hasRole(RolesEnum.SUPERADM),
  },
  UpdatePasswordPage: {
    load: () => import('@/pages/account/update-password/update-password.page'),
    open: true,
    needsRecord: true,
  },
  ChangePassModal: { load: () => import('@/modals/account/change-pass/change-pass.modal') },
  TermsModal: { load: () => import('@/modals/account/terms/terms.modal') },
} satisfies Area;
