/*
 * Sorts a company's stores into overlapping named groups, and turns a choice of groups back into a
 * list of stores. Fixed groups come first, then those by size, region and state, and the flags of
 * a group follow from its place in that order. The groups hold the store objects themselves, which
 * is what lets duplicates be recognised.
 */
import type { Store } from './stores.ts';
import type { Supply } from '../supply.ts';

export interface Group {
  readonly id: number;
  readonly name: string;
  /** Holds every store of the company. */
  readonly isAll: boolean;
  /** Picked by hand, not by a rule. */
  readonly isCustom: boolean;
  readonly stores: readonly Store[];
}

/** The ways in which a company sorts its stores; a store is in several groups. */
export function groupStores(stores: readonly Store[], { nextId }: Supply): Group[] {
  const isMall = ({ name }: Store) => name.startsWith('Shopping');
  const isOutlet = ({ name }: Store) => name.startsWith('Outlet');
  // Map.groupBy gives distinct keys, so the comparison needs no case for equal ones.
  const by = (key: (store: Store) => string): [string, Store[]][] =>
    [...Map.groupBy(stores, key)].sort(([a], [b]) => (a < b ? -1 : 1));

  // Keep the first three in place: index 0 becomes `isAll`, 1 and 2 become `isCustom`.
  const groups: [name: string, stores: readonly Store[]][] = [
    ['Todas as lojas', stores],
    ['Lojas conceito', every(11, stores).slice(0, 45)],
    ['Lojas piloto', every(37, stores).slice(0, 12)],
    ['Lojas de shopping', stores.filter(isMall)],
    ['Lojas de rua', stores.filter((store) => !isMall(store) && !isOutlet(store))],
    ['Outlets', stores.filter(isOutlet)],
    ['Capitais', stores.filter(({ city }) => city.isCapital)],
    ['Interior e litoral', stores.filter(({ city }) => !city.isCapital)],
    ...by(({ size }) => size),
    ...by(({ city }) => `Região ${city.region}`),
    ...by(({ city }) => city.state),
  ];
  return groups.map(([name, members], index) => ({
    id: nextId(),
    name,
    isAll: index === 0,
    isCustom: index === 1 || index === 2,
    stores: members,
  }));
}

/** Each store once. */
export function storesOf(groups: readonly Group[]): readonly Store[] {
  // A group of all stores makes the others redundant, and its own list is returned, not a copy.
  const all = groups.find(({ isAll }) => isAll);
  return all?.stores ?? [...new Set(groups.flatMap(({ stores }) => stores))];
}

function every(step: number, stores: readonly Store[]): Store[] {
  return stores.filter((_, index) => index % step === 0);
}
