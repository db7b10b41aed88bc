/*
 * Checks the indicators of the local server without opening a page. The tests change
 * `server.world` directly through the functions that publish, answer, send and evaluate, then ask
 * over HTTP as a signed-in user and compare the answers with each other or with numbers worked out
 * by hand. `asker` gives them one way to put the same question to the summary, the reasons, the
 * spaces and the ranking. Where a manual moves on, the order counts: draft, publish, choose a
 * space, answer, send, evaluate, return to the store.
 */
import { announcementsOf } from '../../server/company/announcements/announcements.ts';
import { address, createAnnouncement, publish } from '../../server/company/announcements/authoring.ts';
import { onDay } from '../../server/company/dates.ts';
import { evaluate, sendToStore } from '../../server/company/evaluation/evaluating.ts';
import { SAMPLE_NOT_APPLICABLE, SAMPLE_REASONS } from '../../server/company/evaluation/reasons.ts';
import {
  answerNotApplicable,
  answerWithPhoto,
  choose,
  send,
} from '../../server/company/manuals/answering.ts';
import { manualsOf } from '../../server/company/manuals/manuals.ts';
import type { AnnouncementList } from '../../src/interfaces/announcements/announcement.ts';
import type { DashEvolution } from '../../src/interfaces/dashboard/dash-evolution.ts';
import type { DashIndicators } from '../../src/interfaces/dashboard/dash-indicators.ts';
import type { DashReasonAnswer } from '../../src/interfaces/dashboard/dash-reason.ts';
import type { DashTask } from '../../src/interfaces/dashboard/dash-task.ts';
import type { DashParameters } from '../../src/interfaces/dashboard/filter-data.ts';
import type { IndicatorsSummary } from '../../src/interfaces/dashboard/indicators-summary.ts';
import type { RankingAnswer } from '../../src/interfaces/dashboard/ranking.ts';
import type { ReasonShareAnswer } from '../../src/interfaces/dashboard/reason-share.ts';
import type { SpaceQualityRow } from '../../src/interfaces/dashboard/space-quality.ts';
import { Api } from '../support/api.ts';
import { draft } from '../support/manuals.ts';
import { fetchSheet } from '../support/spreadsheets.ts';
import { expect, test } from '../support/test.ts';

/** The local server's figures: each page takes its own from them, and they have to agree. */

function asker(api: Api) {
  // `Answer` is the caller's word for the shape of the result; nothing at run time compares the
  // two.
  const ask = <Answer>(name: string, question: object) =>
    api.answer<Answer>('POST', `/indicatorsStores/${name}`, question);
  return {
    // The summary comes wrapped in `data` and is unwrapped here, while the other three questions
    // hand on the whole answer.
    summary: async (question: DashParameters) =>
      (await ask<{ data: IndicatorsSummary }>('resume', question)).data,
    reasons: (question: DashParameters) => ask<ReasonShareAnswer>('reason', question),
    spaces: (question: DashParameters) => ask<SpaceQualityRow[]>('spaces', question),
    ranking: (question: DashParameters) => ask<RankingAnswer>('ranking', question),
  };
}

test('one store of two is sent back, does a task again and is approved, and every figure says so', async ({
  server,
}) => {
  const [network] = server.world.networks;
  const { manuals, manual } = draft(network);
  manuals.publish(manual);
  const [store] = network.stores;
  const execution = manual.executions.get(store.id)!;
  const { picture } = manual.outline.spaces[0].tasks[0];
  const [window, counter] = manual.outline.spaces;
  const office = await Api.signIn(server, 'admin');
  const { summary, reasons, ranking } = asker(office);
  const question: DashParameters = { manuals: [manual.id], profile: 'store' };
  // It is named, so it counts whatever period is chosen.
  const asked = `user=${store.responsible.id}&manualIds=${manual.id}&start=2020-01-01&end=2020-01-07`;
  // The reports under `/dash` take their filter from the address and concern this store alone,
  // unlike `question`, which covers both stores. That is why the percentages of the two differ
  // below.
  const askReport = <Answer>(name: string) => office.answer<Answer>('GET', `/dash/${name}?${asked}`);
  const report = () => askReport<DashIndicators>('indicators/manuals');

  // Three tasks, one of them in the space that the store chooses. The other store has yet to choose.
  choose(execution, counter);
  const rejected = answerWithPhoto(execution, window.tasks[0], picture);
  const exempt = answerNotApplicable(execution, window.tasks[1], SAMPLE_NOT_APPLICABLE[0], '');
  const reserved = answerWithPhoto(execution, counter.tasks[0], picture);
  expect(await summary(question)).toMatchObject({ progress: { inAssembly: 1 }, quality: { value: 0 } });

  send(execution);
  // One of the two stores has sent its work, so 1 of 2 is done, or 50 percent, before anything is
  // evaluated.
  expect(await summary(question)).toMatchObject({ resume: { done: 1, notDone: 1, percentDone: 50 } });
  const judge = store.supervisor;
  // The three tasks get one verdict each: sent back, accepted as not applicable, and approved with
  // a reason attached. Each then turns up under its own type in the reasons.
  evaluate(rejected, judge, { action: 'RP', text: null, reasons: [SAMPLE_REASONS.dark] });
  evaluate(exempt, judge, { action: 'AP', text: null, reasons: [] });
  evaluate(reserved, judge, { action: 'AP', text: null, reasons: [SAMPLE_REASONS.tags] });
  sendToStore(execution);
  // Returning the work takes the store out of the done. Quality counts the tasks of both stores, 3
  // + 2 = 5: one photo is approved, so 1/5 = 20 percent, and one was sent back, so rework is 20 as
  // well. The task that did not apply adds nothing to quality but stays in the total.
  expect(await summary(question)).toMatchObject({
    resume: { done: 0, notDone: 2 },
    progress: { reprove: 1, pendingSend: 1 },
    quality: { value: 20 },
    rework: { percent: 20 },
  });
  for (const [type, name] of [
    ['RP', 'Foto escura'],
    ['AP', 'Etiquetas à mostra'],
    ['NA', 'A loja não tem este espaço'],
  ] as const) {
    // The single reason makes up 100 percent of its type, while the outer `percent` is the share
    // in all five tasks, 1/5, written as text with two decimals.
    expect(await reasons({ ...question, type })).toEqual({
      data: [{ name, percent: 100, subtotalTask: 1 }],
      meta: { total: 1 },
      percent: '20.00',
    });
  }
  const [first, second] = (await ranking(question)).data;
  expect(first).toMatchObject({ name: store.name, done: '1/3', notApply: '1/3', quality: '33.3%' });
  // The other store has two tasks and has sent nothing, so its share on time is blank and not
  // zero.
  expect(second).toMatchObject({ done: '0/2', notApply: '0/2', onTimePercent: '', onTime: false });
  // For this store alone it is 1 approved task of 3, or 33.3. `totalSpace` is 3 as well: it
  // follows the tasks, though they lie in two spaces.
  expect(await report()).toMatchObject({ done: 0, quality: 33.3, rework: 1, totalSpace: 3 });
  const sentBack = await askReport<DashReasonAnswer>('reasons/rp');
  expect(sentBack.data).toMatchObject([{ name: 'Foto escura', totalSpaces: 1, total: 1, percent: 100 }]);
  expect(sentBack.data[0].details).toMatchObject([
    { comment: { action: 'RP', userName: judge.userName }, media: { image: picture.url }, nRework: 1 },
  ]);

  // Only the task that was sent back is answered again; the other two keep their verdicts.
  const redone = answerWithPhoto(execution, window.tasks[0], picture);
  send(execution);
  evaluate(redone, judge, { action: 'AP', text: null, reasons: [] });
  sendToStore(execution);
  // Two approved photos of five tasks make 40. Rework stays at 20, because a task once sent back
  // goes on counting after its approval.
  expect(await summary(question)).toMatchObject({
    progress: { approve: 1 },
    quality: { value: 40 },
    rework: { percent: 20 },
    execution: { taskDoneOnetime: 1, totalStore: 2 },
  });
  // Within the store that is 2/3 = 66.7 for quality and 1/3 = 33.3 for rework.
  expect(await report()).toMatchObject({ done: 1, donePercent: 100, quality: 66.7, reworkPercent: 33.3 });
  const { data, dataset } = await askReport<DashEvolution>('evolution');
  // The table's first row and the last point of the chart's first line have to end on the same
  // quality as the report.
  expect([data[0], dataset.categories[0].data.at(-1)]).toMatchObject([
    { name: 'TODOS', quality: 66.7 },
    66.7,
  ]);
});

test("a store's report tells how long it took to read as the announcement's results do, and lists the latest first", async ({
  server,
}) => {
  const [network] = server.world.networks;
  const [store] = network.stores;
  // Setting the length empties the list itself, so the averages below rest on the two
  // announcements made here.
  announcementsOf(network).length = 0;
  const [office, reader] = await Promise.all(['admin', 'loja'].map((login) => Api.signIn(server, login)));
  // Created with the earlier end first, the opposite of the order expected at the end, so a list
  // left in order of creation would fail.
  for (const days of [1, 2]) {
    const announcement = createAnnouncement(network, store.supervisor, {
      title: `Até o dia ${days}`,
      content: 'Leia',
      start: onDay(-10, '08:00'),
      end: onDay(days, '20:00'),
    });
    address(announcement, { groups: [], stores: [store] });
    publish(network, announcement);
    // The store reads each announcement right after it is published. Expecting "1min" although
    // `start` lies ten days back means that the time does not run from `start`.
    await reader.answer('PUT', `/announcementStores/${announcement.id}/${store.id}/read`);
  }

  const { data } = await office.answer<AnnouncementList>('GET', '/announcements');
  expect(data.map(({ averageReadingTime }) => averageReadingTime)).toEqual(['1min', '1min']);
  expect(await reader.answer('GET', '/dash/indicators/announcements')).toMatchObject({
    reading: 2,
    textOntimeReadingTime: '1min',
  });
  // Both announcements end in the future, so it is the reading that makes them closed for this
  // store.
  const finished = await reader.data<DashTask[]>('GET', '/dash/store?status=close&types=ANNOUNCEMENT');
  expect(finished.map(({ name }) => name)).toEqual(['Até o dia 2', 'Até o dia 1']);
});

test("the chain's figures add up under every filter, and each filter has its own", async ({ server }) => {
  const [{ stores, groups, people }] = server.world.networks;
  const { summary, reasons, spaces, ranking } = asker(await Api.signIn(server, 'admin'));
  // Keeps the first ten characters, the date without its time.
  const day = (days: number) => onDay(days, '00:00').slice(0, 10);
  const year = { start: day(-365), end: day(0) };
  const seen = new Set<string>();
  for (const question of [
    {},
    year,
    { start: day(-365), end: day(-180) },
    { ...year, profile: 'store', stores: [stores[0].id, stores[1].id] },
    { ...year, profile: 'group', groups: [groups[5].id] },
    { ...year, profile: 'supervisor', responsibles: [people[1].id] },
    { ...year, profile: 'comercial', comercials: [people[2].id] },
  ] satisfies DashParameters[]) {
    const { resume, progress, quality, rework, execution, manual } = await summary(question);
    // Stored as text, because a set compares objects by identity and would count equal figures as
    // different.
    seen.add(JSON.stringify([resume, quality]));
    // Each store falls under exactly one of the three results, and below under exactly one of the
    // five stages, so both sums have to give the number of stores.
    expect(resume.done + resume.notDone + resume.notApply).toBe(execution.totalStore);
    expect(
      progress.approve +
        progress.reprove +
        progress.awaitingEvaluation +
        progress.pendingSend +
        progress.inAssembly,
    ).toBe(execution.totalStore);
    // The reasons give their percentage as text, such as "20.00", and the summary as a number, so
    // it is converted before comparing.
    expect(Number((await reasons({ ...question, type: 'RP' })).percent)).toBe(rework.percent);
    const { acc } = await ranking(question);
    expect([acc.qualityAcc, acc.reworkAcc]).toEqual([quality.value, rework.percent]);
    for (const row of await spaces(question)) {
      const { approved, approvedCaveat, reproved, notDone, notApply, awaitingEvaluation } = row;
      const sum = approved + approvedCaveat + reproved + notDone + notApply + awaitingEvaluation;
      // The six shares may each be rounded; a precision of 0 digits accepts a sum less than 0.5
      // away from 100.
      expect(sum).toBeCloseTo(100, 0);
    }
    // What the page takes from the answer as its filter has to lead to the same figures.
    if (manual) expect((await summary({ manuals: [manual.id] })).resume).toEqual(resume);
  }
  // Seven questions, seven different results. A filter that the server ignored would repeat the
  // figures of another question and leave fewer.
  expect(seen.size).toBe(7);
});

test('a store to which nothing applied is neither among the done nor among those on time', async ({
  server,
}) => {
  const [network] = server.world.networks;
  const { summary } = asker(await Api.signIn(server, 'admin'));
  // Looks for finished work in which every task was accepted as not applicable. The test relies on
  // the sample company having such a case.
  const exempt = manualsOf(network)
    .all.flatMap(({ executions }) => [...executions.values()])
    .find(({ tally, isDone }) => isDone && tally.tasks === tally.approvedNotApplicable)!;
  const only = { manuals: [exempt.manual.id], profile: 'store', stores: [exempt.store.id] } as const;
  // The work is finished, yet it counts under `notApply` alone. Narrowed to one manual and one
  // store, the total is 1.
  expect(await summary(only)).toMatchObject({
    resume: { done: 0, notApply: 1 },
    execution: { taskDoneOnetime: 0, totalStore: 1 },
  });
});

test('a ranking of groups has those that were asked for, though their stores belong to others too', async ({
  server,
}) => {
  const [{ groups }] = server.world.networks;
  const { ranking } = asker(await Api.signIn(server, 'admin'));
  const [, flagships, pilots] = groups;
  const { data } = await ranking({ profile: 'group', groups: [flagships.id, pilots.id] });
  // Both sides are sorted because the order does not matter here; comparing whole lists also rules
  // out a further group that shares stores with these two.
  expect(data.map(({ name }) => name).sort()).toEqual([flagships.name, pilots.name].sort());
});

test('a store that has yet to choose its only space does not upset the order of a ranking', async ({
  server,
}) => {
  const [network] = server.world.networks;
  const stores = network.stores.slice(0, 3);
  const { manuals, manual } = draft(network, { stores });
  // Without its first space the manual has only the one that a store chooses, so a store that has
  // not chosen has no task at all.
  manual.edit((outline) => outline.removeSpace(outline.spaces[0]));
  manuals.publish(manual);
  const [space] = manual.outline.spaces;
  // The middle store is passed over and never chooses; the idle one chooses but answers nothing.
  const [idle, , busy] = stores.map(({ id }) => manual.executions.get(id)!);
  for (const execution of [idle, busy]) choose(execution, space);
  answerWithPhoto(busy, space.tasks[0], space.tasks[0].picture);
  send(busy);

  const { ranking } = asker(await Api.signIn(server, 'admin'));
  const { data } = await ranking({ manuals: [manual.id], profile: 'store', sort: '-done' });
  // The undecided store comes last with 0/0. As a quotient that is NaN, which compares as neither
  // larger nor smaller and could leave the other two in the wrong order.
  expect(data.map(({ done }) => done)).toEqual(['1/1', '0/1', '0/0']);
});

test('the spreadsheet tells the figures of its filter', async ({ server }) => {
  const office = await Api.signIn(server, 'admin');
  const [first] = server.world.networks[0].stores;
  const end = onDay(0, '00:00').slice(0, 10);
  const filters = { filterType: 'store', stores: [first.id], startDate: onDay(-365, '00:00'), endDate: end };
  // The same filter in the words of the summary: `profile` and `start` here stand for `filterType`
  // and `startDate` in the export.
  const body = { start: filters.startDate, end, profile: 'store', stores: [first.id] } as const;
  const { execution, quality } = await asker(office).summary(body);
  const { path } = await office.answer<{ path: string }>('POST', '/indicatorsStores/exportXlsxNew', {
    filters,
  });
  // Rows become a lookup by their first cell, so the test does not depend on their order; of two
  // rows with the same name the later would win.
  const lines = new Map(
    (await fetchSheet(`${server.address}/files/${path}`)).map(([name, value]) => [name, value]),
  );
  // The cells are compared as text, so the numbers of the summary are converted too.
  expect([lines.get('Lojas'), lines.get('Qualidade (%)')]).toEqual(
    [execution.totalStore, quality.value].map(String),
  );

  // The same export, even for a single store, is refused to a store's user.
  const store = await Api.signIn(server, 'loja');
  expect(await store.status('POST', '/indicatorsStores/exportXlsxNew', { filters })).toBe(403);
});

test('a store learns of itself alone, but sees its place among the others', async ({ server }) => {
  const [{ stores }] = server.world.networks;
  const { summary, ranking } = asker(await Api.signIn(server, 'loja'));
  const year = { start: onDay(-365, '00:00') };
  const { execution, resume } = await summary(year);
  // Naming another store is answered with no stores counted, neither refused nor filled with that
  // store's figures.
  const other = await summary({ ...year, profile: 'store', stores: [stores[1].id] });
  expect([execution.totalStore > 0, other.execution.totalStore]).toEqual([true, 0]);

  const { data, meta } = await ranking({ ...year, search: stores[0].name });
  expect(meta.total).toBe(1);
  // The ranking's `manuals` leaves out what is not done: it equals the done plus those to which
  // nothing applied.
  expect(data[0]).toMatchObject({ myStore: true, manuals: resume.done + resume.notApply });
  // Without the search the ranking spans every store of the network, which is how a store can see
  // its place.
  expect((await ranking(year)).meta.total).toBe(stores.length);
});
