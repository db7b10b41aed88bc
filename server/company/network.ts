import type { Company, CompanyModule } from '../../src/interfaces/account/user.ts';
import { Refusal } from '../refusal.ts';
import type { World } from '../world.ts';
import type { StoredUser } from './account/users.ts';
import { type Group, groupStores } from './stores/groups.ts';
import { openStores, type Store } from './stores/stores.ts';

/** A company with its people and stores. What a domain keeps for it stands with that domain: see `companyState`. */
export interface Network {
  readonly world: World;
  readonly company: Company;
  readonly modules: readonly CompanyModule[];
  readonly people: StoredUser[];
  readonly stores: Store[];
  /** The first holds all stores. */
  readonly groups: Group[];
}

const MODULES: readonly CompanyModule[] = [
  { code: 'manual' },
  { code: 'announcements' },
  { code: 'form' },
  { code: 'checklist' },
];

/** `users` are those of the company that exist already. */
export function foundNetwork(
  world: World,
  company: Company,
  storeCount: number,
  users: readonly StoredUser[],
): Network {
  const { people, stores } = openStores(company, storeCount, users, world);
  return { world, company, modules: MODULES, people, stores, groups: groupStores(stores, world) };
}

/** The store for which somebody works; null for head office and carriers. */
export function storeOf({ stores }: Network, user: StoredUser): Store | null {
  return stores.find(({ responsible }) => responsible === user) ?? null;
}

/** Refuses a request that names another company than the caller's. */
export function checkCompany({ company }: Network, companyId: number | string): void {
  if (company.id !== Number(companyId)) throw new Refusal(403, 'Esta empresa não é a sua');
}
