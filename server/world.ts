import { GRUPO_MARE, HORIZONTE, SUB_COMPANIES } from './company/companies.ts';
import { foundNetwork, type Network } from './company/network.ts';
import type { PhotoReport } from './company/reports.ts';
import type { Supply } from './company/supply.ts';
import { sampleUsers, type StoredUser } from './company/users.ts';
import { Uploads } from './uploads.ts';

/** All that the local server knows. It lives as long as the server and is born anew with each. */
export interface World extends Supply {
  /** The server's own address. */
  readonly address: string;
  /** Tells whoever runs the server something: an e-mailed code, for one. */
  readonly tell: (message: string) => void;
  readonly networks: readonly Network[];
  readonly users: StoredUser[];
  /** Signed-in users by token. */
  readonly sessions: Map<string, StoredUser>;
  /** What users have sent as files. */
  readonly uploads: Uploads;
  /** The e-mailed codes with which a forgotten password is replaced, by e-mail address. */
  readonly recoveryCodes: Map<string, { readonly code: string; readonly expires: number }>;
  /** By the hash that the e-mailed link carries. */
  readonly photoReports: Map<string, PhotoReport>;
  /** What users think of the photo reports. */
  readonly feedback: Feedback[];
}

interface Feedback {
  readonly user: StoredUser;
  /** Stars, 1 to 5. */
  readonly note: number;
  readonly comment: string;
}

/** The samples have the ids below. */
const FIRST_ID = 101;

export function createWorld(address: string, tell: World['tell']): World {
  let id = FIRST_ID;
  const supply: Supply = { nextId: () => id++, file: (path) => `${address}/files/${path}` };
  const samples = sampleUsers();
  const found = (company: Network['company'], stores: number, manuals: number) =>
    foundNetwork(
      company,
      { stores, manuals },
      samples.filter((user) => user.company === company),
      supply,
    );
  const networks = [
    found(HORIZONTE, 500, 63),
    found(GRUPO_MARE, 30, 12),
    ...SUB_COMPANIES.map((company) => found(company, 24, 12)),
  ];
  const users = networks.flatMap(({ people }) => people);
  return {
    ...supply,
    address,
    tell,
    networks,
    users,
    sessions: new Map(),
    uploads: new Uploads(supply),
    recoveryCodes: new Map(),
    photoReports: new Map(),
    feedback: [],
  };
}

/** The account with an e-mail address, however it was typed. */
export function findUser({ users }: World, email: unknown): StoredUser | undefined {
  const wanted = String(email).trim().toLowerCase();
  return users.find((user) => user.email === wanted);
}

/** The company in which somebody works. */
export function networkOf({ networks }: World, { workingIn }: StoredUser): Network {
  return networks.find(({ company }) => company === workingIn)!;
}
