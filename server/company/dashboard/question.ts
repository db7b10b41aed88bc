import { isWithin, now } from '../dates.ts';
import type { Execution } from '../manuals/execution.ts';
import type { Manual } from '../manuals/manual.ts';
import { manualsOf } from '../manuals/manuals.ts';
import type { Network } from '../network.ts';
import type { Store } from '../stores/stores.ts';
import { Figures } from './figures.ts';

type Ids = ReadonlySet<number>;

/** What figures are asked for. An absent or empty list restricts nothing; days are "2026-03-05". */
export interface Question {
  readonly manuals?: Ids;
  readonly start?: string | null;
  readonly end?: string | null;
  readonly stores?: Ids;
  readonly groups?: Ids;
  /** Those who evaluate the stores. */
  readonly responsibles?: Ids;
  readonly comercials?: Ids;
  readonly viewers?: Ids;
  readonly spaces?: Ids;
  readonly categories?: Ids;
}

/** The answer to a question of head office, or of a store, which learns of its own work alone. */
export function figuresFor(network: Network, reader: Store | null, question: Question): Figures {
  return figuresOf(manualsFor(network, reader, question), question, storesFor(network, reader, question));
}

/** The latest first. One that has not begun counts only when it is named. */
export function manualsFor(network: Network, reader: Store | null, question: Question): readonly Manual[] {
  const { manuals, start = null, end = null } = question;
  return manualsOf(network)
    .publishedFor(reader)
    .filter(
      ({ id, settings }) =>
        (manuals?.size ? manuals.has(id) : settings.start <= now()) && isWithin(settings, start, end),
    );
}

/** The one with which to begin: most of the stores in question have done it, and some are approved. */
export function latestManual(network: Network, reader: Store | null, question: Question): Manual | null {
  const stores = storesFor(network, reader, question);
  const received = manualsFor(network, reader, question).filter(
    (manual) => executionsOf(manual, stores).length,
  );
  const tellsSomething = (manual: Manual) => {
    const executions = executionsOf(manual, stores);
    const done = executions.filter(({ isDone }) => isDone);
    return 2 * done.length > executions.length && done.some(({ status }) => status === 'AP');
  };
  return received.find(tellsSomething) ?? received.at(0) ?? null;
}

export function storesFor(network: Network, reader: Store | null, question: Question): readonly Store[] {
  const { stores, groups, responsibles, comercials, viewers } = question;
  const members = groups?.size
    ? new Set(network.groups.filter(({ id }) => groups.has(id)).flatMap((group) => group.stores))
    : null;
  return (reader ? [reader] : network.stores).filter(
    (store) =>
      includes(stores, store.id) &&
      (members?.has(store) ?? true) &&
      includes(responsibles, store.supervisor.id) &&
      includes(comercials, store.commercial.id) &&
      includes(viewers, store.viewer.id),
  );
}

export function figuresOf(
  manuals: readonly Manual[],
  { spaces, categories }: Question,
  stores: readonly Store[],
): Figures {
  const executions = manuals.flatMap((manual) => executionsOf(manual, stores));
  if (!spaces?.size && !categories?.size) return new Figures(executions);
  const figures = new Figures(
    executions,
    ({ space }) => includes(spaces, space.id) && includes(categories, space.category?.id),
  );
  // A store without any of the spaces has no part in the answer.
  return figures.of(executions.filter((execution) => figures.of([execution]).tasks.total));
}

function executionsOf(manual: Manual, stores: readonly Store[]): Execution[] {
  return stores.flatMap(({ id }) => manual.executions.get(id) ?? []);
}

function includes(ids: Ids | undefined, id: number | undefined): boolean {
  return !ids?.size || (id !== undefined && ids.has(id));
}
