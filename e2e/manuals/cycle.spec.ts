/*
 * Checks the rules by which a manual passes between the stores that answer it and the approver who
 * judges the answers. The first two tests sign in over HTTP and also change the same manual
 * directly through `server.world`, while the other three build a world with `newWorld` and call
 * its objects without any requests. The steps of the long first test depend on one another: each
 * answer, sending and verdict brings about the status that later expectations read, so they cannot
 * be reordered freely.
 */
import { onDay } from '../../server/company/dates.ts';
import { SAMPLE_REASONS } from '../../server/company/evaluation/reasons.ts';
import { manualsOf } from '../../server/company/manuals/manuals.ts';
import { nextEditionOf } from '../../server/company/manuals/recurrence.ts';
import { createWorld } from '../../server/world.ts';
import type { EvidenceComment } from '../../src/interfaces/evaluation/evidence-comment.ts';
import type { Evidence } from '../../src/interfaces/manuals/evidence.ts';
import type { Manual } from '../../src/interfaces/manuals/manual.ts';
import type { ManualResource } from '../../src/interfaces/manuals/manual-resource.ts';
import type { ManualStoreSpaces } from '../../src/interfaces/manuals/manual-store-space.ts';
import type { UserNotification } from '../../src/interfaces/notifications/user-notification.ts';
import type { Status } from '../../src/interfaces/status.ts';
import { Api, storedPhoto } from '../support/api.ts';
import { draft } from '../support/manuals.ts';
import { expect, test } from '../support/test.ts';

/** A manual's way through the local server, without a browser. */

const PHOTO = { resource: storedPhoto('stores/window-1-upright') };

/**
 * Each call builds a separate world, so a test can revise or publish manuals in it without
 * disturbing the server's world or another test's.
 */
const newWorld = () => createWorld('', () => undefined);

test('a manual is published, answered, returned, redone and approved, and each side sees what the other did', async ({
  server,
}) => {
  const [network] = server.world.networks;
  // `Promise.all` keeps the order of the logins, whichever sign-in finishes first, so the three
  // names match their users.
  const [store, neighbour, approver] = await Promise.all(
    ['loja', 'loja.1.0002', 'aprovador'].map((login) => Api.signIn(server, login)),
  );
  // Two sendings are just enough for the two rounds played below.
  const { manuals, manual } = draft(network, { sendLimit: 2 });
  const storeId = network.stores[0].id;
  const mine = `${manual.id}/${storeId}`;
  const read = (user: Api) => user.data<Manual>('GET', `/manuals/${manual.id}/get`);
  const status = async () => (await store.data<Status>('GET', `/manuals/${mine}/status`)).code;
  // Needs the whole answer rather than its `data` alone, because the dynamic spaces stand beside
  // `data`.
  const spaces = (query = '') => store.answer<ManualStoreSpaces>('GET', `/storespaces/${mine}/list?${query}`);
  const tasksOf = (id: number) => store.data<ManualResource[]>('GET', `/storespaces/${id}/resources`);
  // Gives only the path. The store's own id is in it, which lets the neighbour try to answer in
  // this store's name, and the suffix `NotApplyNew` can be appended for the other kind of answer.
  const add = ({ id }: ManualResource) => `/evidences/${storeId}/${id}/add`;
  // Takes the head of the list, so the expectations hold only while the latest notification comes
  // first.
  const news = async (user: Api) =>
    (await user.data<UserNotification[]>('POST', '/notifications/list', {}))[0];
  const judge = ({ id }: Evidence, action: string, reasons: number[] = [], comment: string | null = null) =>
    approver.data<Evidence>('PUT', `/evidences/${id}/approveNew`, { action, comment, reasons });

  // Publication
  expect(await read(store)).toBeNull();
  manuals.publish(manual);
  expect(await news(store)).toMatchObject({
    type: 'NewManualNotification',
    content: { manual_id: manual.id },
  });
  const listed = await store.data<Manual[]>('GET', '/manuals?status=AT');
  // Listing the manual does not count as opening it: the status changes only with the `visualize`
  // request that follows. The 2 there counts spaces, not tasks: the window and the dynamic space,
  // whose alternatives count as one.
  expect(listed.find(({ id }) => id === manual.id)?.status.code).toBe('NI');
  expect(await store.data('PUT', `/manuals/${mine}/visualize`)).toMatchObject({
    status: { code: 'VS' },
    spaces_stores: { do: { number: 2 } },
  });

  // The store answers
  const {
    data: [window],
    dynamicSpaces: [dynamic],
  } = await spaces();
  const [first, second] = await tasksOf(window.id);
  // The status follows the answers that remain: the first answer moves it on, and removing that
  // answer takes it back to where it was.
  const withdrawn = await store.data<Evidence>('POST', add(first), PHOTO);
  expect(await status()).toBe('EM');
  await store.data('DELETE', `/evidences/${withdrawn.id}/remove`);
  expect(await status()).toBe('VS');
  const good = await store.data<Evidence>('POST', add(first), PHOTO);
  expect(good).toMatchObject({ status: { code: 'AA' }, image_orientation: 'portrait' });
  // While an answer stands, the same task takes no second one. The neighbour can neither answer in
  // this store's place nor read the comments on its evidence.
  expect(await store.status('POST', add(first), PHOTO)).toBe(404);
  expect(await neighbour.status('POST', add(second), PHOTO)).toBe(404);
  expect(await neighbour.status('GET', `/evidencecomment/${good.id}`)).toBe(404);
  // This reason needs a notice with words in it: a lone space is refused, while real text is
  // accepted and appended to the reason.
  expect(await store.status('POST', `${add(second)}NotApplyNew`, { reasons: ['14'], notice: ' ' })).toBe(406);
  const skipped = await store.data<Evidence>('POST', `${add(second)}NotApplyNew`, {
    reasons: ['14'],
    notice: 'Sem luz',
  });
  expect(skipped).toMatchObject({ status: { code: 'NA' }, notApplyReasons: ['Outro motivo: Sem luz'] });
  // Both tasks of the window are answered, but the dynamic space is not, so the manual cannot be
  // sent yet.
  expect(await store.status('PUT', `/manuals/${mine}/send`)).toBe(406);

  // It tries one alternative and settles for the other
  const [abandoned, chosen] = dynamic.spacesOptions!.map(({ manualStoreSpaceId }) => manualStoreSpaceId);
  const choose = (manualStoreSpaceId: number) =>
    store.status('PUT', `/dynamicspaces/${dynamic.id}/change`, { manualStoreSpaceId });
  const { settings } = manual;
  // With the start moved to a later day, an alternative may be chosen but not answered. The
  // settings must be put back before the next answer, which would otherwise be refused as well.
  manual.settings = { ...settings, start: onDay(1, '08:00') };
  expect(await choose(abandoned), 'before the start').toBe(200);
  expect(await store.status('POST', add((await tasksOf(abandoned))[0]), PHOTO)).toBe(404);
  manual.settings = settings;
  // This answer completes the manual. Changing to the other alternative then discards it, so the
  // status falls back and only the window and the chosen space remain active.
  await store.data('POST', add((await tasksOf(abandoned))[0]), PHOTO);
  expect(await status()).toBe('PE');
  await choose(chosen);
  expect(await status()).toBe('EM');
  expect((await tasksOf(abandoned))[0].evidences).toEqual([]);
  expect((await spaces('active=1')).data.map(({ id }) => id)).toEqual([window.id, chosen]);
  const [third] = await tasksOf(chosen);
  const bad = await store.data<Evidence>('POST', add(third), PHOTO);
  // Sending is the handover: before it the approver cannot judge, and after it the store can no
  // longer edit.
  expect(await approver.status('PUT', `/evidences/${bad.id}/approveNew`, { action: 'AP' })).toBe(406);
  await store.data('PUT', `/manuals/${mine}/send`);
  expect(await store.status('PUT', `/evidences/${good.id}/edit`, PHOTO)).toBe(406);
  expect(await news(approver)).toMatchObject({
    type: 'ManualSendNotification',
    content: { store_id: storeId },
  });
  // One store is waiting and one has not begun, so 1 of 2 gives the ratio of 50.
  expect(await read(approver)).toMatchObject({
    ratioDone: 50,
    for_details: { waiting: { number: 1 }, notInitiated: { number: 1 } },
  });

  // The review
  expect(await store.status('PUT', `/evidences/${good.id}/approveNew`, { action: 'AP' })).toBe(403);
  expect((await judge(good, 'AP', [SAMPLE_REASONS.tags.id])).lastComment?.reasons).toHaveLength(1);
  // Undoing a verdict also removes its comment, so the second approval starts afresh.
  expect(await approver.data('PUT', `/evidences/${good.id}/undo`)).toMatchObject({
    status: { code: 'AA' },
    lastComment: null,
  });
  // A vote may come before the approval, which keeps it, but a rejected answer takes none, as the
  // 406 further down shows.
  await approver.data('PUT', `/evidences/${good.id}/5/vote`);
  expect((await judge(good, 'AP')).vote).toBe(5);
  expect((await judge(skipped, 'AP')).status.code).toBe('AN');
  // One answer still lacks a verdict, and the results can go back only once all have one.
  expect(await approver.status('PUT', `/manuals/${mine}/sendToStore`)).toBe(406);
  await judge(bad, 'RP', [SAMPLE_REASONS.dark.id], 'Acenda a luz.');
  expect(await approver.status('PUT', `/evidences/${bad.id}/4/vote`)).toBe(406);
  const { media } = await approver.answer<{ media: { path: string } }>(
    'PUT',
    `/evidences/${bad.id}/editDrawing`,
    PHOTO,
  );
  // Until `sendToStore`, the verdicts stay hidden from the store: it sees both spaces as waiting,
  // the rejected answer as merely sent and no comments. Only the overall status shows that the
  // evaluation has begun.
  expect(await status()).toBe('PA');
  expect((await read(store)).spaces_stores).toMatchObject({ do: { number: 0 }, waiting: { number: 2 } });
  expect((await tasksOf(chosen))[0].evidences).toMatchObject([{ status: { code: 'AA' }, lastComment: null }]);
  expect(await store.data<EvidenceComment[]>('GET', `/evidencecomment/${bad.id}`)).toEqual([]);
  await approver.data('PUT', `/manuals/${mine}/sendToStore`);

  // The store sees why, and asks back
  expect((await news(store)).type).toBe('ReprovedManualNotification');
  expect(await read(store)).toMatchObject({
    status: { code: 'RP' },
    reproval_qty: 1,
    spaces_stores: { do: { number: 1, comments: 1 }, approved: { number: 1 } },
  });
  // The window is approved and drops out of the open spaces, which leaves the dynamic one with a
  // single item to redo.
  expect(await spaces('status=AT')).toMatchObject({
    data: [],
    dynamicSpaces: [{ status: { code: 'RP' }, remainingItems: 1, triesQty: 1 }],
  });
  // The store gets the image that the approver drew on, not the photo it had posted.
  expect((await tasksOf(chosen))[0].evidences[0].image).toBe(`${server.address}/files/${media.path}`);
  expect(await store.data<EvidenceComment[]>('GET', `/evidencecomment/${bad.id}`)).toMatchObject([
    { action: 'RP', comment: 'Foto escura. Acenda a luz.' },
  ]);
  expect((await read(store)).comments).toBe(0);
  await store.data('POST', `/evidencecomment/${bad.id}`, { comment: 'Acendo já.' });
  // The two comments are the verdict and the store's reply, yet `lastComment` still carries the
  // reasons of the rejection.
  expect(await store.data('GET', `/evidencecomment/${bad.id}/qtdComment`)).toMatchObject({
    qtd: 2,
    lastComment: { reasons: [{ id: SAMPLE_REASONS.dark.id }] },
  });
  // This thread belongs to a task and a store, not to one piece of evidence, so the other store's
  // thread for the same task stays empty.
  const thread = `/resourcecomments/${third.id}/${storeId}`;
  await store.data('POST', thread, { comment: null, ...PHOTO });
  expect((await news(approver)).content).toMatchObject({ resource_id: third.id, storeSpace_id: chosen });
  expect(await approver.data('GET', `${thread}/qtdComment`)).toMatchObject({
    qtd: 1,
    qtdUnread: 1,
    lastComment: { commentType: 'image' },
  });
  expect(await approver.data('GET', `/resourcecomments/${third.id}/${network.stores[1].id}`)).toEqual([]);
  // After a rejection the store has to redo the chosen alternative and can no longer change to the
  // other.
  expect(await choose(abandoned)).toBe(406);

  // The second round
  const redone = await store.data<Evidence>('POST', add(third), PHOTO);
  await store.data('PUT', `/manuals/${mine}/send`);
  // Verdicts of a round that has gone back are final, so the old rejection cannot be undone.
  expect(await approver.status('PUT', `/evidences/${bad.id}/undo`)).toBe(406);
  await judge(redone, 'AP');
  await approver.data('PUT', `/manuals/${mine}/sendToStore`);
  expect(await status()).toBe('AP');
  // The four answers are the good photo, the skipped task, the bad photo and its replacement. The
  // withdrawn photo and the one in the abandoned space do not count. All but the bad photo are
  // approved, which makes three, and the approval that was undone and repeated counts once.
  expect(manual.executions.get(storeId)!.tally).toMatchObject({
    approved: 3,
    answers: 4,
    rejections: 1,
    fiveStars: 1,
    sentBack: 1,
  });
});

test('a store cannot answer before the start, after a blocking end or beyond its sendings', async ({
  server,
}) => {
  const [network] = server.world.networks;
  const store = await Api.signIn(server, 'loja');
  const { manuals, manual } = draft(network);
  manuals.publish(manual);
  const [{ id }] = network.stores;
  const add = () =>
    store.status('POST', `/evidences/${id}/${manual.outline.spaces[0].tasks[0].id}/add`, PHOTO);
  // Shared by the steps below, which lift one obstacle at a time so that each refusal has a single
  // cause.
  const ended = { start: onDay(-3, '08:00'), end: onDay(-1, '08:00'), storeEnd: onDay(-1, '08:00') };

  manuals.revise(manual, { start: onDay(1, '08:00') });
  expect(await add()).toBe(404);
  manuals.revise(manual, { ...ended, blocksAfterEnd: true });
  expect(await add()).toBe(404);
  // The period is still over but no longer blocks, so the refusal now comes from the limit alone:
  // one return has used up the only sending. With a limit of 2 the late answer is accepted.
  manuals.revise(manual, { blocksAfterEnd: false, sendLimit: 1 });
  manual.executions.get(id)!.returns = 1;
  expect(await add()).toBe(404);
  manuals.revise(manual, { sendLimit: 2 });
  expect(await add()).toBe(200);
});

test('recipients count at publication, and a recurring manual brings forth its editions', () => {
  const [network] = newWorld().networks;
  const { manuals, manual } = draft(network, {
    start: onDay(-8, '08:00'),
    end: onDay(-3, '18:00'),
    storeEnd: onDay(-3, '18:00'),
    recurrenceId: 3,
  });
  // Widens the recipients before publication, which creates one execution for each store.
  manuals.revise(manual, { stores: network.stores });
  manuals.publish(manual);
  expect(manual.executions.size).toBe(500);

  // The manual began 8 days ago and recurs weekly, so its second edition began yesterday and is
  // already active. The third begins in 6 days and is only scheduled. The list puts the latest
  // edition first.
  const [scheduled, second] = manualsOf(network).all;
  expect([second.status, second.settings.start, second.executions.size]).toEqual([
    'AT',
    onDay(-1, '08:00'),
    500,
  ]);
  expect(second.outline.dynamics[0].spaces).toEqual(second.outline.spaces.slice(1));
  expect(scheduled.status).toBe('PP');
  manuals.revise(second, { name: 'Só esta edição' });
  expect(second.nextEdition).toBe(scheduled);
  // Ending the recurrence removes the scheduled edition, whereas the renaming above left it in
  // place.
  manuals.revise(second, { recurrenceId: null });
  expect(manuals.all[0]).toBe(second);

  // From Friday the 30th: each day, working days, each week, each month by date and by weekday, each year.
  const next = (recurrenceId: number) => {
    const first = { ...manual.settings, start: '2026-01-30 08:00:00', recurrenceId };
    // The second date is worked out from the first result, not from January, so an error that
    // builds up along the series would show.
    const later = nextEditionOf(first)!;
    return [later, nextEditionOf(later)!].map(({ start }) => start.slice(0, 10));
  };
  // By date, the 30th becomes 28 February and then 30 March again, not the 28th. By weekday, the
  // fifth Friday becomes the last one, the 27th in both months.
  expect([1, 2, 3, 4, 5, 6].map(next)).toEqual([
    ['2026-01-31', '2026-02-01'],
    ['2026-02-02', '2026-02-03'],
    ['2026-02-06', '2026-02-13'],
    ['2026-02-28', '2026-03-30'],
    ['2026-02-27', '2026-03-27'],
    ['2027-01-30', '2028-01-30'],
  ]);

  // An edition that a short month has brought forward may begin at another hour: the series keeps to its day.
  const [january, recurrenceId] = ['2026-01-31 20:00:00', 4];
  const period = { start: '2026-01-31 08:00:00', storeEnd: january, end: january };
  const february = nextEditionOf({ ...manual.settings, ...period, recurrenceId })!;
  const moved = manuals.create(manual.author, february);
  // Only the hour is revised. The next edition takes the new hour but returns to the 31st, so the
  // day of the series must be kept apart from the start of this edition.
  manuals.revise(moved, { start: '2026-02-28 10:00:00' });
  expect(nextEditionOf(moved.settings)!.start).toBe('2026-03-31 10:00:00');
});

test('the samples show each state, agree with the rules, and are the same whoever looks first', () => {
  const [network] = newWorld().networks;
  const [{ id }] = network.stores;
  const active = manualsOf(network).all.filter(({ status }) => status === 'AT');
  expect(new Set(active.map(({ executions }) => executions.get(id)!.status)).size).toBe(8);

  const executions = active.flatMap((manual) => [...manual.executions.values()]);
  const figures = () => JSON.stringify(executions.map(({ status, tally }) => [status, tally]));
  const before = figures();
  // An edit that changes nothing still settles the manual anew, so samples whose stored figures
  // differ from the rules would show up here.
  for (const manual of active) manual.edit(() => undefined);
  expect(figures() === before, 'statuses and tallies after settling').toBe(true);

  const last = executions.findLast(({ status }) => status === 'AP')!;
  const [{ id: evidenceId, vote }] = last.work.evidences;
  // In this fresh world the evidence is looked up before any other execution is read. It must
  // still have the same id, store and vote, so the samples may not depend on the order in which
  // they are asked for.
  const elsewhere = manualsOf(newWorld().networks[0]).executionWith(evidenceId)!;
  expect(elsewhere.store.name).toBe(last.store.name);
  expect(elsewhere.work.evidences[0]).toMatchObject({ id: evidenceId, vote });
});

test('a task that is added to a published manual reopens the stores that were ready', () => {
  const [network] = newWorld().networks;
  const [{ id }] = network.stores;
  const manual = manualsOf(network).all.find(({ executions }) => executions.get(id)?.status === 'PE')!;
  // Collected before the edit, since afterwards these stores no longer have the status they are
  // found by.
  const ready = [...manual.executions.values()].filter(({ status }) => status === 'PE');
  manual.edit((outline) => outline.addTask(outline.spaces[0], outline.spaces[0].tasks[0]));
  // The set reduces all reopened stores to one entry, so a single store with another status or
  // count fails the test.
  expect(new Set(ready.map(({ status, tally }) => `${status} ${tally.unanswered}`))).toEqual(
    new Set(['EM 1']),
  );
});
