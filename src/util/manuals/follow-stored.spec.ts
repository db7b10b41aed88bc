/*
 * Runs `followStored` over a table of cases and compares entries by name. The fake read changes
 * the list signal before it answers, as an edit on the page during the request would. Entries that
 * `take` creates are named `new` plus their id, so `follows` also tells what must be returned.
 */
import { signal } from '@angular/core';
import { followStored } from './follow-stored';

/** One that has not reached the server has the empty text for its id. */
interface Entry {
  readonly id: number | '';
  readonly name: string;
}

/**
 * Ids are 1, 2 and 3, so a stored 3 where c is not shown gives `new 3`.
 */
const [a, b, c] = ['a', 'b', 'c'].map((name, place): Entry => ({ id: place + 1, name }));
const upload: Entry = { id: '', name: 'upload' };

const CASES: {
  it: string;
  shown: Entry[];
  meanwhile?: (shown: readonly Entry[]) => readonly Entry[];
  stored: number[];
  inOrder?: boolean;
  follows: string[];
}[] = [
  { it: 'what is new comes last', shown: [b, a], stored: [3, 1, 2], follows: ['b', 'a', 'new 3'] },
  { it: 'what has gone goes', shown: [a, b, c], stored: [3, 1], follows: ['a', 'c'] },
  { it: 'an upload keeps its place', shown: [a, upload, b], stored: [1, 2], follows: ['a', 'upload', 'b'] },
  {
    it: "the server's order is taken",
    shown: [a, upload, b],
    stored: [2, 3, 1],
    inOrder: true,
    follows: ['b', 'new 3', 'a', 'upload'],
  },
  {
    it: 'what was removed here since the question stays away',
    shown: [a, b],
    // Known before the read and gone after it, so record 1 adds nothing.
    meanwhile: (shown) => shown.filter((entry) => entry !== a),
    stored: [1, 2],
    follows: ['b'],
  },
  {
    it: 'what has reached the server since the question stays',
    shown: [a],
    // Absent when the read began, so its absence from the answer does not remove it.
    meanwhile: (shown) => [...shown, b],
    stored: [1],
    follows: ['a', 'b'],
  },
];

describe('followStored', () => {
  it.each(CASES)('$it', async ({ shown, meanwhile = (all) => all, stored, inOrder, follows }) => {
    const list = signal<readonly Entry[]>(shown);
    const read = async () => {
      list.update(meanwhile);
      return stored.map((id) => ({ id }));
    };
    const news = await followStored(list, read, {
      idOf: ({ id }) => id,
      // Must return the shown object itself: entries are matched by identity, and a copy would
      // count as new.
      take: ({ id }, entry) => entry ?? { id, name: `new ${id}` },
      inOrder,
    });
    expect(list().map(({ name }) => name)).toEqual(follows);
    expect(news.map(({ name }) => name)).toEqual(follows.filter((name) => name.startsWith('new')));
  });
});
