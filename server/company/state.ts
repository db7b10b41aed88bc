import type { World } from '../world.ts';
import type { Network } from './network.ts';
import { type Supply, supplyFrom } from './supply.ts';

/** A company's samples count their ids from so many times its own. Lower ids come from `world.nextId`. */
const SAMPLE_IDS = 1_000_000;

/**
 * What a domain keeps for each company: `const formsOf = companyState((network, supply) => …)`, and from then on
 * `formsOf(network)`. It is made with its samples when it is first asked for, so a test pays only for the domains
 * that it touches. Each state counts its own ids: they do not depend on which was asked for first.
 */
export function companyState<State extends object>(
  make: (network: Network, supply: Supply) => State,
): (network: Network) => State {
  return madeOnce((network: Network) =>
    make(network, supplyFrom(network.company.id * SAMPLE_IDS + 1, network.world.address)),
  );
}

/** The same for what belongs to no company. */
export function worldState<State extends object>(make: (world: World) => State): (world: World) => State {
  return madeOnce(make);
}

function madeOnce<Owner extends object, State>(make: (owner: Owner) => State): (owner: Owner) => State {
  const made = new WeakMap<Owner, State>();
  return (owner) => {
    if (!made.has(owner)) made.set(owner, make(owner));
    return made.get(owner)!;
  };
}
