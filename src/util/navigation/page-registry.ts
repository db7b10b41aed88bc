import { InjectionToken } from '@angular/core';
import type { Permission } from '@/interfaces/account/permission';
import type { Rights } from '@/providers/session/rights';
import type { PageName } from './page-types';

/** Whether a signed-in user may open a page with these parameters. */
export type AccessRule = (rights: Rights, params: object) => boolean;

/** What the registry knows of a page, dialog or popover before its code is there. */
export interface PageEntry {
  /** Imports the file that exports the class of the entry's name. */
  readonly load: () => Promise<object>;
  /** It opens without a session too. */
  readonly open?: true;
  /** Whoever it refuses is led home. */
  readonly access?: AccessRule;
  /** It shows what its opener hands over, so no address opens it. */
  readonly needsRecord?: true;
}

/** The entries of one area under their class names. */
export type Area = Readonly<Record<string, PageEntry>>;

export const PAGE_REGISTRY = new InjectionToken<Readonly<Record<PageName, PageEntry>>>('PAGE_REGISTRY');

/** The rules for pages that show what concerns the user's own store, their own deliveries or all stores. */
export const ofStores: AccessRule = (rights) => rights.isStore();
export const ofCarriers: AccessRule = (rights) => rights.isSupplier();
export const ofHeadOffice: AccessRule = (rights) => !rights.isStore() && !rights.isSupplier();

/** The rule that lets in whoever fits each of the rules. */
export function all(...rules: readonly AccessRule[]): AccessRule {
  return (rights, params) => rules.every((rule) => rule(rights, params));
}

/** The rule that lets in whoever holds one of the permissions. */
export function holds(...permissions: readonly Permission[]): (rights: Rights) => boolean {
  return (rights) => permissions.some((permission) => rights.hasPermission(permission));
}
