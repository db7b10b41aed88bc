import type { RolesEnum } from '@/Enums/roles.enum';
import type { Permission } from './permission';

/** One module of the company that is switched on. */
export interface CompanyModule {
  readonly code: 'manual' | 'announcements' | 'form' | 'checklist';
}

/** A retail network, or one sub-company of it. */
export interface Company {
  readonly id: number;
  readonly nm_company: string;
  readonly has_sub_companies: boolean;
  readonly color_back_app: string;
  readonly color_text_app: string;
  readonly logo_app?: string;
  readonly logo_provisional: string | null;
}

/** The signed-in user as the server describes them. */
export interface User {
  readonly id: number;
  readonly email: string;
  readonly userName: string;
  readonly roleParent: RolesEnum;
  /** The code of the role as well; some pages go by this one. */
  readonly roles: RolesEnum;
  /** For display; a store user has "LOJA". */
  readonly roleParentDesc: string;
  readonly language?: Language;
  readonly avatar: { readonly url: string } | null;
  readonly token: string;
  readonly permissions: readonly Permission[];
  readonly modules: readonly CompanyModule[];
  readonly company?: Company;
  /** A carrier of shipments. */
  readonly isSupplier: boolean;
  readonly introViewed: boolean;
}

export type Language = 'pt-br' | 'en';
