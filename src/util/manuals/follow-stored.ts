import type { WritableSignal } from '@angular/core';

interface Following<Entry, Stored> {
  /** Empty for what has not reached the server. */
  readonly idOf: (entry: Entry) => number | '';
  /** The entry for what the server has, which may be `shown` already. */
  readonly take: (stored: Stored, shown?: Entry) => Entry;
  /** The server's order counts, and not that of the page. */
  readonly inOrder?: boolean;
}

/** Brings a list of the page to what the server has, and gives what is new. What has not reached the server stays. */
export async function followStored<Entry, Stored extends { readonly id: number }>(
  list: WritableSignal<readonly Entry[]>,
  read: () => Promise<readonly Stored[]>,
  { idOf, take, inOrder = false }: Following<Entry, Stored>,
): Promise<Entry[]> {
  const known = list().filter((entry) => idOf(entry) !== '');
  const records = await read();
  const shown = list();
  const stored = records.flatMap((record) => {
    const isIt = (entry: Entry) => idOf(entry) === record.id;
    const entry = shown.find(isIt);
    // One that was removed here since the question does not come back.
    return !entry && known.some(isIt) ? [] : take(record, entry);
  });
  const kept = shown.filter((entry) => stored.includes(entry) || !known.includes(entry));
  list.set([...new Set(inOrder ? [...stored, ...kept] : [...kept, ...stored])]);
  return stored.filter((entry) => !shown.includes(entry));
}
