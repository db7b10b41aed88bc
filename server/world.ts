import { sampleUsers, type StoredUser } from './company/users.ts';

/** All that the local server knows. It lives as long as the server and is born anew with each. */
export interface World {
  /** The server's own address. */
  readonly address: string;
  /** Tells whoever runs the server something: an e-mailed code, for one. */
  readonly tell: (message: string) => void;
  readonly users: StoredUser[];
  /** Signed-in users by token. */
  readonly sessions: Map<string, StoredUser>;
}

export function createWorld(address: string, tell: World['tell']): World {
  return { address, tell, users: sampleUsers(), sessions: new Map() };
}
