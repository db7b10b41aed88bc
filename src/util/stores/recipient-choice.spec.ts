/*
 * Plays the choice of recipients against a small company whose server is the function `answer`.
 * `play` turns a line of moves into calls and `written` turns the resulting sections into a line,
 * so most cases compare two short texts. Tests about saving change what `saved` returns after the
 * first load, which stands for others having saved in the meantime, and then look at what is shown
 * and what is handed to `put`.
 */
import { TestBed } from '@angular/core/testing';
import { TranslateService } from '@ngx-translate/core';
import { HttpService } from '@/http-service/http.service';
import { SessionService } from '@/providers/session/session.service';
import { FailureService } from '@/util/failure/failure.service';
import { NoticeService } from '@/util/notice/notice.service';
import { RecipientChoice } from './recipient-choice';
import type { RecipientOptions, SavedRecipients } from './recipient-options';
import { listedStores, storesIn, withGroup } from './store-sections';

/** Each group with its stores, in the server's order, which is not that of the names. A store's name is its id. */
const COMPANY = {
  Todas: [5, 4, 3, 2, 1],
  Piloto: [2, 4],
  Conceito: [4, 5],
  B: [3, 2],
  A: [1, 2],
  a: [2],
};
/**
 * Ids follow the position in COMPANY: Todas is 10, Piloto 11, Conceito 12, B 13, A 14 and a 15.
 * Todas is the group of all stores, Piloto and Conceito are hand-picked, and the others are plain.
 */
const GROUPS = Object.entries(COMPANY).map(([groupName, stores], index) => ({
  id: 10 + index,
  groupName,
  total_stores: stores.length,
  all_stores: Number(groupName === 'Todas'),
  custom_selection: Number(['Piloto', 'Conceito'].includes(groupName)),
}));
/**
 * In the order of GROUPS, so a group's stores are found at its id less 10. Ids that began
 * elsewhere would break `storesOf`.
 */
const MEMBERS = Object.values(COMPANY);
/**
 * One link for each pair of store and group. Store 2 has five of them, to every group but
 * Conceito, which is why so many cases turn on it.
 */
const LINKS = GROUPS.flatMap(({ id }, index) =>
  MEMBERS[index].map((store_id) => ({ store_id, group_id: id })),
);

/**
 * A name that is not in COMPANY throws, so a mistyped move fails its test instead of being passed
 * over.
 */
const idOf = (name: string) => GROUPS.find(({ groupName }) => groupName === name)!.id;
const groupsNamed = (...names: string[]) => names.map((name) => ({ id: idOf(name) }));
const storesOf = (groupId: number) =>
  MEMBERS[groupId - 10].map((id) => ({
    id,
    nm_store: `Loja ${id}`,
    code: `c0${id}`,
    state: 'SP',
    city: 'Itu',
  }));

/**
 * Plays the server for each path the choice may read. One group's stores come with the links
 * beside them. Several groups come either with the links once for all ("_new") or as a list in
 * which each group repeats them.
 */
function answer(
  path: string,
  { groupId = 0, groupIds = [] }: { groupId?: number; groupIds?: number[] },
): unknown {
  if (path === '/groups/list') return { data: GROUPS };
  if (path === '/groups/get_stores_by_group') return { ByGroup: storesOf(groupId), StoreXGroups: LINKS };
  const groups = groupIds.map((id) => ({ id, ByGroup: storesOf(id) }));
  return path.endsWith('_new')
    ? { groups, storeXGroups: LINKS }
    : groups.map((group) => ({ ...group, StoreXGroups: LINKS }));
}

/**
 * Builds a choice on stubs that do their work at once: loading just runs the work, and a reported
 * failure calls `tell` straight away. Only the heading of the other stores is translated; any
 * other key comes back as it is, which makes the name "common.store 5" further down.
 */
function create(options: RecipientOptions = {}) {
  const post = vi.fn(async (path: string, body: { groupId?: number }) => answer(path, body));
  TestBed.configureTestingModule({
    providers: [
      { provide: HttpService, useValue: { post } },
      { provide: SessionService, useValue: { company: () => ({ id: 7 }) } },
      {
        provide: TranslateService,
        useValue: { instant: (key: string) => key.replace('common.other_stores', 'Aos outros') },
      },
      { provide: NoticeService, useValue: { whileLoading: (work: () => unknown) => work() } },
      { provide: FailureService, useValue: { report: (_: unknown, tell?: () => void) => tell?.() } },
    ],
  });
  // The choice is made with `new`, so it needs an injection context to reach the stubs.
  return { post, choice: TestBed.runInInjectionContext(() => new RecipientChoice(options)) };
}

/** A group's name presses its badge, "-2" unmarks store 2, "?x" searches, and "!" turns the switch. */
async function play(choice: RecipientChoice, moves: string): Promise<void> {
  // Loads only where nothing is loaded yet, so a test may play several times and keep its earlier
  // marks.
  await choice.getGroups();
  // Without the filter, an empty line of moves would give one empty move and throw in `idOf`.
  for (const move of moves.split(',').filter(Boolean)) {
    // Looked up anew for each move, since stores change sections, and in the filtered list, so a
    // store that a search hides cannot be unmarked. Such a move would end up in `idOf` and throw.
    const store = storesIn(choice.groupStoresList()).find(({ id }) => move === `-${id}`);
    if (store) choice.storeCheckChanged(store, false);
    else if (move.startsWith('?')) choice.searchStore(move.slice(1));
    else if (move === '!') choice.customSelectionStores();
    else await choice.toogleStoresByGroup(idOf(move));
  }
}

/** "A: 1 -2 | B: 3", where store 2 is unmarked. */
function written(sections: ReturnType<RecipientChoice['groupStoresList']>): string {
  // An unmarked store is written as its negative id, and a section without stores as its name and
  // colon alone.
  return sections
    .map(({ groupName, stores }) => [
      `${groupName}:`,
      ...stores.map(({ id, checked }) => (checked() ? id : -id)),
    ])
    .map((words) => words.join(' '))
    .join(' | ');
}

// Take "A,Todas,B,-2,A". A has 1 and 2, and Todas gets 3, 4 and 5. B takes 3 from Todas but not 2
// from A, which is plain. Once A is dropped, 1 goes to Todas, and 2 goes with its mark to B, which
// comes before Todas by name.
it.each([
  ['a plain group keeps its stores', 'B,-2,A', 'A: 1 | B: -2 3'],
  ['a group may be left with none, and small letters sort last', 'A,a,Todas', 'A: 1 2 | Todas: 3 4 5 | a:'],
  ['the group of all stores gives them up with their marks', 'Todas,-2,A', 'A: 1 -2 | Todas: 3 4 5'],
  ['a hand-picked group does too', 'Piloto,-2,B', 'B: -2 3 | Piloto: 4'],
  ['also to another hand-picked one', 'Piloto,-4,Conceito', 'Conceito: -4 5 | Piloto: 2'],
  ['and to the group of all stores', 'Piloto,-4,Todas', 'Piloto: | Todas: 1 2 3 -4 5'],
  ['a dropped group hands its stores back', 'Todas,A,-2,A', 'Todas: 1 -2 3 4 5'],
  ['each to the first group by name that holds it', 'A,Todas,B,-2,A', 'B: -2 3 | Todas: 1 4 5'],
  ['a store that nobody else holds leaves', 'A,B,A', 'B: 2 3'],
  ['and loses its mark', 'A,-1,A,A', 'A: 1 2'],
  ['the switch inverts every mark', 'A,Conceito,-4,!', 'A: -1 -2 | Conceito: 4 -5'],
  ['during a search only those shown', 'A,Conceito,?A 4,!', 'A: 1 2 | Conceito: -4 5'],
])('%s', async (_, moves, expected) => {
  const { choice } = create();
  await play(choice, moves);
  // The unfiltered list is compared, so the last case also shows that the switch left the stores
  // hidden by the search as they were.
  expect(written(choice.groupStoresListUnfiltered())).toBe(expected);
});

// Blanks alone filter nothing, but a blank before a word counts, so " loja" finds none. With a
// shortest search of 3, "03" is too short and leaves the whole list, though it is part of the code
// "c03".
it.each<[string, RecipientOptions, string]>([
  ['A,B,?LOJA 3', {}, 'B: 3'],
  ['A,B,?  ', {}, 'A: 1 2 | B: 3'],
  ['A,B,? loja', {}, ''],
  ['A,?1,B', {}, 'A: 1 2 | B: 3'],
  ['A,B,?c03', {}, ''],
  ['A,B,?C03', { searchesCodes: true, shortestSearch: 3 }, 'B: 3'],
  ['A,B,?03', { searchesCodes: true, shortestSearch: 3 }, 'A: 1 2 | B: 3'],
])('after "%s" with %j the list shows "%s"', async (moves, options, expected) => {
  const { choice } = create(options);
  await play(choice, moves);
  expect(written(choice.groupStoresList())).toBe(expected);
});

it('a store counts for each of its groups and is sent once, whatever is searched', async () => {
  const { choice } = create();
  const counts = () => choice.chosenGroups().map((group) => group.total_stores_checked);
  await play(choice, 'B,A');
  expect([counts(), choice.showGroupsAlert()]).toEqual([[2, 2], false]);

  // Store 2 belongs to both groups, so unmarking it once takes each count from 2 to 1. The total
  // is 2, for stores 1 and 3.
  await play(choice, '?2,-2');
  expect([counts(), choice.showGroupsAlert(), choice.countCheckedStores()]).toEqual([[1, 1], true, 2]);
  expect(choice.groupStoresList()[0].totalStoresChecked()).toBe(1);
  expect(choice.ids()).toEqual({ groups: [idOf('B'), idOf('A')], stores: [1, 3] });
});

// The last case drops Piloto again, which leaves Conceito as the only chosen group and brings the
// switch back.
it.each([
  ['A', false],
  ['Piloto', true],
  ['Piloto,Conceito', false],
  ['Piloto,Conceito,Piloto', true],
])('after "%s" the switch shows: %s', async (moves, shows) => {
  const { choice } = create();
  await play(choice, moves);
  expect(choice.showCustomSelection()).toBe(shows);
});

// Store 2 is in all three saved groups but not among the saved stores, so it loads unmarked. Read
// together it stands under Piloto, read separately under B. When Piloto goes, store 4 leaves with
// it, and a store 2 that stood there moves to A.
it.each([
  ['together', '/groups/get_stores_by_groups_new', 'A: 1 | B: 3 | Piloto: -2 4', 'A: 1 -2 | B: 3'],
  ['together-as-list', '/groups/get_stores_by_groups', 'A: 1 | B: 3 | Piloto: -2 4', 'A: 1 -2 | B: 3'],
  ['separately', '/groups/get_stores_by_group', 'A: 1 | B: -2 3 | Piloto: 4', 'A: 1 | B: -2 3'],
] as const)('saved recipients are read %s', async (readsSaved, path, loaded, afterDrop) => {
  const saved = () => ({
    groups: groupsNamed('A', 'B', 'Piloto'),
    stores: [{ id: 1 }, { id: 3 }, { id: 4 }],
  });
  const { choice, post } = create({ readsSaved, saved });
  await choice.getGroups();
  // The request for the saved groups' stores comes after the one for the group list, so it is the
  // last call.
  expect(post).toHaveBeenLastCalledWith(path, expect.objectContaining({ companyId: 7 }));
  expect(written(choice.groupStoresListUnfiltered())).toBe(loaded);
  await play(choice, 'Piloto');
  expect(written(choice.groupStoresListUnfiltered())).toBe(afterDrop);
});

it('one load runs at a time, and a failed one is repeated whole', async () => {
  const saved = vi.fn(() => ({ groups: groupsNamed('A'), stores: [{ id: 2 }] }));
  const { choice, post } = create({ saved });
  // The list of groups arrives and the stores of the saved group then fail, so the load breaks off
  // halfway.
  post.mockResolvedValueOnce({ data: GROUPS }).mockRejectedValueOnce(new Error());
  await Promise.all([choice.getGroups(), choice.getGroups()]);
  // Both callers shared one load. The list that did arrive is not shown, since the load as a whole
  // failed.
  expect([saved.mock.calls.length, choice.isLoaded(), choice.groupsList()]).toEqual([1, false, []]);

  await choice.getGroups();
  // A call after a successful load reads nothing, so `saved` stays at two calls.
  await choice.getGroups();
  expect([saved.mock.calls.length, choice.isLoaded(), choice.ids().stores]).toEqual([2, true, [2]]);
});

it.each([
  [false, []],
  [true, [idOf('A')]],
])('a group whose stores fail is told of; kept: %s', async (keepsFailedGroup, groups) => {
  const onGroupFailure = vi.fn();
  const { choice, post } = create({ keepsFailedGroup, onGroupFailure });
  await choice.getGroups();
  // Set after the load, so that it meets the request for A's stores and not the list of groups.
  post.mockRejectedValueOnce(new Error());
  await play(choice, 'A');
  expect(onGroupFailure).toHaveBeenCalledOnce();
  expect(choice.ids()).toEqual({ groups, stores: [] });
});

it('the saved stores of a group that cannot be read are sent until it is dropped', async () => {
  const stores = [
    { id: 1, groupIds: [idOf('A')] },
    { id: 2, groupIds: [idOf('A'), idOf('B')] },
    { id: 3, groupIds: [idOf('B')] },
  ];
  // Groups are read separately here, so that B can fail while A loads.
  const { choice, post } = create({
    readsSaved: 'separately',
    saved: () => ({ groups: groupsNamed('A', 'B'), stores }),
  });
  post.mockImplementation(async (path, body) =>
    body.groupId === idOf('B') ? Promise.reject(new Error()) : answer(path, body),
  );
  await play(choice, '-2');
  // Store 2 is also saved under the unreadable B, but unmarking it in A is enough to keep it back.
  // The groups go in the order of the server's list, B before A, and not in the saved one.
  expect(choice.ids()).toEqual({ groups: [idOf('B'), idOf('A')], stores: [1, 3] });
  await play(choice, 'B');
  expect(choice.ids()).toEqual({ groups: [idOf('A')], stores: [1] });
});

it.each<[RecipientOptions['readsSaved'], string]>([
  ['together', 'Loja 5'],
  ['together-as-list', 'Loja 5'],
  ['separately', 'common.store 5'],
])(
  'read %s, recipients that no chosen group lists stay until one that holds them is dropped',
  async (readsSaved, name) => {
    // Only A is chosen. Store 5 is listed by Todas and Conceito, and store 9 by no group at all.
    const saved = () => ({ groups: groupsNamed('A'), stores: [{ id: 1 }, { id: 5 }, { id: 9 }] });
    const { choice } = create({ readsSaved, saved });
    const sections = () => written(choice.groupStoresListUnfiltered());
    await choice.getGroups();
    expect(sections()).toBe('A: 1 -2 | Aos outros: 5 9');
    expect(choice.groupStoresList()[1].stores[0].nm_store).toBe(name);
    expect([choice.ids().stores, choice.isUnsent()]).toEqual([[1, 5, 9], false]);

    // Conceito takes store 5 over with its mark. Todas then takes the stores of Conceito and hands
    // them back when dropped, while 9 remains with the others.
    await play(choice, '-5,Conceito,Todas,Todas');
    expect(sections()).toBe('A: 1 -2 | Conceito: 4 -5 | Aos outros: 9');
    // Conceito listed store 5, so dropping it removes that store for good. Store 9 was never in it
    // and is still sent.
    await play(choice, 'Conceito');
    expect(sections()).toBe('A: 1 -2 | Aos outros: 9');
    expect([choice.ids().stores, choice.isUnsent()]).toEqual([[1, 9], true]);
  },
);

/** What the server has: "A B: 1 2" are two groups and the ids of two stores. Where no groups are kept, it is ": 1 2". */
function stored(text: string, stage?: SavedRecipients['stage']): SavedRecipients {
  // With nothing before the colon the result has no `groups` member at all, which is not the same
  // as an empty list.
  const [names, ids] = text.split(':').map((part) => part.split(' ').filter(Boolean));
  const stores = ids.map((id) => ({ id: Number(id) }));
  return names.length ? { groups: groupsNamed(...names), stores, stage } : { stores, stage };
}

// Changes made here and by others are merged, except that a press on a draft sends what is shown
// and a locked record takes the server's state. In the first case 1 was unmarked here and 2 by
// others, so both stay out. Store 4 was not saved at the start, so unmarking it here changes
// nothing and the others' addition wins. With 5 added here, "4 5" is sent.
it.each<[SavedRecipients['stage'], 'change of step' | 'press', string, string, string, string]>([
  [
    'running',
    'change of step',
    '-1,B,Conceito,-4',
    'A B Piloto: 1 3 4',
    'A: -1 | Conceito: 4 5 | Piloto: -2',
    '4 5',
  ],
  ['running', 'press', '-1', 'A B Piloto: 1 2 3 4', 'A: -1 | B: 3 | Piloto: 2 4', '2 3 4'],
  ['running', 'change of step', 'B', 'A B: 1 2 3 5', 'A: 1 2 | Aos outros: 5', '1 2 5'],
  ['running', 'press', '', 'A: 1 2', 'A: 1 2', ''],
  ['draft', 'press', '-1', 'A: 1 2', 'A: -1 | B: 2 3', '2 3'],
  ['draft', 'press', '-1', 'A B: 2 3', 'A: -1 | B: 2 3', ''],
  ['draft', 'change of step', '-1', 'A: 1 2', 'A: -1 2', '2'],
  ['locked', 'change of step', '-1,Conceito', 'A B: 1 2 3', 'A: 1 | B: 2 3', ''],
])(
  'a %s record is saved by a %s after "%s", where others have saved "%s"',
  async (stage, cause, moves, now, shown, sent) => {
    const saved = vi.fn(() => stored('A B: 1 2 3', stage));
    const { choice, post } = create({ saved });
    await play(choice, moves);
    // One group's stores can no longer be read alone from here on, so the expected sections must
    // come about without that request.
    post.mockImplementation(async (path, body) => {
      if (path === '/groups/get_stores_by_group') throw new Error();
      return answer(path, body);
    });
    saved.mockReturnValue(stored(now, stage));
    const put = vi.fn();
    const save = () => choice.save(put);
    // A press is a save run inside `insist`; a change of step calls the same save bare.
    await (cause === 'press' ? choice.insist(save) : save());
    expect(written(choice.groupStoresListUnfiltered())).toBe(shown);
    expect(put.mock.calls.map(([{ stores }]) => stores.toSorted().join(' ')).join()).toBe(sent);
    // `saved` still returns the others' state, so the choice itself must remember what it has just
    // put.
    expect(choice.isUnsent()).toBe(false);
  },
);

it('a press on "save" that fails before it comes to the stores does not count for the next change of step', async () => {
  const saved = vi.fn(() => stored('A: 1 2', 'draft'));
  const { choice } = create({ saved });
  await choice.getGroups();
  // The press fails before any save. If it still counted, the next save would send the draft's
  // stores 1 and 2 over those of the others.
  await expect(choice.insist(() => Promise.reject(new Error()))).rejects.toThrow();
  saved.mockReturnValue(stored('A B: 1 2 3', 'draft'));
  const put = vi.fn();
  await choice.save(put);
  await choice.refresh();
  expect([written(choice.groupStoresListUnfiltered()), put.mock.calls]).toEqual(['A: 1 | B: 2 3', []]);
});

// The inner press ends without saving while the outer one is still under way. The outer save must
// still count as a press, or it would take over the others' stores and put nothing.
it('the second half of a double press on "save" takes nothing from the first', async () => {
  const saved = vi.fn(() => stored('A: 1 2', 'draft'));
  const { choice } = create({ saved });
  await choice.getGroups();
  saved.mockReturnValue(stored('A B: 1 2 3', 'draft'));
  const put = vi.fn();
  await choice.insist(async () => {
    await choice.insist(async () => undefined);
    await choice.save(put);
  });
  expect(put).toHaveBeenCalledOnce();
});

it('where no groups are kept, those chosen here stay when others save stores', async () => {
  const saved = vi.fn(() => stored(': 1 2 3'));
  const { choice } = create({ saved });
  await play(choice, '-1');
  await choice.save(vi.fn());
  // With 4 and 5 added, all stores of Piloto and Conceito are chosen, so both groups join. A stays
  // although its store 1 is unmarked. What is marked equals what is saved, so nothing is unsent.
  saved.mockReturnValue(stored(': 2 3 4 5'));
  await choice.refresh();
  expect(written(choice.groupStoresListUnfiltered())).toBe('A: -1 | B: 3 | Conceito: 5 | Piloto: 2 4');
  expect(choice.isUnsent()).toBe(false);
});

it('marks count that change while the saved stores are read, which costs one request where nothing is new', async () => {
  const saved = vi.fn(async () => stored('A B: 1 2 3'));
  const { choice, post } = create({ saved });
  await play(choice, '-1');
  const before = written(choice.groupStoresListUnfiltered());
  // A failed reading is passed on to the caller and must leave the sections untouched, as the
  // comparison with `before` shows.
  saved.mockRejectedValueOnce(new Error());
  await expect(choice.follow()).rejects.toThrow();
  post.mockClear();
  await choice.follow();
  expect([written(choice.groupStoresListUnfiltered()), post.mock.calls]).toEqual([before, []]);

  saved.mockResolvedValue(stored('A B Piloto: 1 2 3 4'));
  // Not awaited yet, so that store 3 is unmarked while the saved stores are still being read. Both
  // that mark and the new group must be in the result.
  const following = choice.follow();
  await play(choice, '-3');
  await following;
  expect(written(choice.groupStoresListUnfiltered())).toBe('A: -1 | B: -3 | Piloto: 2 4');
});

it('stores that nobody else lists stand together, whoever has added them', async () => {
  const saved = vi.fn(() => stored('A B: 1 2'));
  const { choice } = create({ saved });
  // Turns the marks 1 and 2 off and 3 on. The others then drop B and add 5, so no chosen group
  // lists either 3 or 5.
  await play(choice, '!');
  saved.mockReturnValue(stored('A: 1 2 5'));
  await choice.refresh();
  expect(written(choice.groupStoresListUnfiltered())).toBe('A: -1 -2 | Aos outros: 3 5');
});

// Stores 1, 2 and 4 fill A, Piloto and a, but the only store of a is listed by the larger two, so
// it does not count as chosen. It does not come back either when both of those are dropped.
it.each([
  ['', 'A: 1 | Piloto: 2 4'],
  ['B', 'A: 1 | B: 2 3 | Piloto: 4'],
  ['Piloto', 'A: 1 2'],
  ['Piloto,A', ''],
])(
  'where no groups are kept, those count as chosen whose stores all are, unless larger ones list them; then "%s"',
  async (moves, expected) => {
    const { choice } = create({ saved: () => ({ stores: [{ id: 1 }, { id: 2 }, { id: 4 }] }) });
    await play(choice, moves);
    expect(written(choice.groupStoresListUnfiltered())).toBe(expected);
  },
);

// Store 2 first stands under the group of all stores and moves to the hand-picked one, which lists
// 1 before 2. As the names are equal, only the server's order can put 1 first.
it("keeps stores of one name in the server's order when some come from another section", () => {
  const namesakes = (...ids: number[]) =>
    listedStores({
      ByGroup: ids.map((id) => ({ id, nm_store: 'Centro', code: null, state: 'SP', city: 'Itu' })),
      StoreXGroups: [],
    });
  const all = { ...GROUPS[0], all_stores: 1, custom_selection: 0 } as const;
  const pilot = { ...GROUPS[1], all_stores: 0, custom_selection: 1 } as const;
  const sections = withGroup(withGroup([], all, namesakes(2)), pilot, namesakes(1, 2));
  expect(storesIn(sections).map(({ id }) => id)).toEqual([1, 2]);
});
