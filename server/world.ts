import type { Company } from '../src/interfaces/account/user.ts';
import { GRUPO_MARE, HORIZONTE, SUB_COMPANIES } from './company/account/companies.ts';
import { sampleUsers, type StoredUser } from './company/account/users.ts';
import { foundNetwork, type Network } from './company/network.ts';
import { type Supply, supplyFrom } from './company/supply.ts';
import { Uploads } from './uploads.ts';

/** One sign-in, on one device. */
export interface Session {
  readonly user: StoredUser;
  /** A super administrator may have chosen a sub-company; for all others it is their own company. */
  company: Company;
}

/** All that the local server knows. It lives as long as the server and is born anew with each. */
export interface World extends Supply {
  /** The server's own address. */
  readonly address: string;
  /** Tells whoever runs the server something: an e-mailed code, for one. */
  readonly tell: (message: string) => void;
  /** The first is the company of the sample users. */
  readonly networks: Network[];
  readonly users: StoredUser[];
  /** By token. */
  readonly sessions: Map<string, Session>;
  readonly uploads: Uploads;
  /** The e-mailed codes with which a forgotten password is replaced, by e-mail address. */
  readonly recoveryCodes: Map<string, { readonly code: string; readonly expires: number }>;
}

/** The sample users have the ids below. */
const FIRST_ID = 101;

const STORE_COUNTS = new Map([
  [HORIZONTE, 500],
  [GRUPO_MARE, 30],
  ...SUB_COMPANIES.map((company) => [company, 24] as const),
]);

export function createWorld(address: string, tell: World['tell']): World {
  const supply = supplyFrom(FIRST_ID, address);
  const world: World = {
    ...supply,
    address,
    tell,
    networks: [],
    users: [],
    sessions: new Map(),
    uploads: new Uploads(supply.file),
    recoveryCodes: new Map(),
  };
  const samples = Map.groupBy(sampleUsers(), ({ company }) => company);
  for (const [company, storeCount] of STORE_COUNTS) {
    const network = foundNetwork(world, company, storeCount, samples.get(company) ?? []);
    world.networks.push(network);
    world.users.push(...network.people);
  }
  return world;
}

/** The account with an e-mail address, however it was typed. */
export function findUser({ users }: World, email: string): StoredUser | undefined {
  const wanted = email.trim().toLowerCase();
  return users.find((user) => user.email === wanted);
}

export function networkOf({ networks }: World, wanted: Company): Network {
  return networks.find(({ company }) => company === wanted)!;
}
