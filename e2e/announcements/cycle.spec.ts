/*
 * Tests the local server through its API, without opening a page. The first test takes one
 * announcement from draft to results, with an office user who writes and publishes it and a store
 * user who receives it; the order of calls is part of the test, since several are refused until an
 * earlier step is done. The other two start from sample announcements and compare the figures that
 * the summary, the lists, the grouped results and the spreadsheet give for the same stores.
 */
import { readFileSync } from 'node:fs';
import { readSheet } from 'read-excel-file/node';
import { onDay } from '../../server/company/dates.ts';
import type { Announcement, AnnouncementList } from '../../src/interfaces/announcements/announcement.ts';
import type { UploadedAttachment } from '../../src/interfaces/announcements/announcement-draft.ts';
import type {
  AnnouncementSpreadsheet,
  GroupingResult,
  ReadingStatusSummary,
  StoreResult,
} from '../../src/interfaces/announcements/announcement-results.ts';
import { sampleAnnouncement } from '../support/announcements.ts';
import { Api, storedPhoto } from '../support/api.ts';
import { expect, test } from '../support/test.ts';

/**
 * Used for the creation and again for the update, where only the title differs. The dates are
 * counted from today, so the announcement has already begun when it is published.
 */
const DRAFT = {
  title: 'Troca de vitrine',
  content: '<p>Leiam.</p>',
  startDate: onDay(0, '00:00'),
  endDate: onDay(3, '18:00'),
};

test('the local server takes an announcement from its draft to its results', async ({ server }) => {
  const [office, reader] = await Promise.all([Api.signIn(server, 'admin'), Api.signIn(server, 'loja')]);
  const { stores, groups } = server.world.networks[0];
  const [own, other] = stores;
  const { id } = await office.data<Announcement>('POST', '/announcements', {
    ...DRAFT,
    resource: storedPhoto('window-1'),
  });
  const address = `/announcements/${id}`;
  // An announcement without stores cannot be published; the same call succeeds further down, once
  // two have been assigned.
  expect(await office.status('PUT', `${address}/publish`, {}), 'without stores').toBe(406);

  // Each of the two bodies leaves alone what the other has saved.
  await office.data('PUT', address, { stores: [own.id, other.id], groups: [groups[0].id] });
  // This body carries neither stores nor a picture, yet one cover must remain and both stores must
  // still be listed.
  const saved = await office.data<Announcement>('PUT', address, { ...DRAFT, title: 'Vitrine nova' });
  expect(saved).toMatchObject({ title: 'Vitrine nova', covers: [{}], status: { code: 'RS' } });
  expect(await office.data('GET', `${address}/stores`)).toHaveLength(2);

  const film = readFileSync('server/files/videos/treinamento.webm');
  // The data is declared as plain bytes and the name ends in capitals, so the type 'video'
  // expected below cannot come from the declared type.
  const video = await office.data<UploadedAttachment>('POST', `${address}/attach`, {
    resource: `data:application/octet-stream;base64,${film.toString('base64')}`,
    resourceName: 'Filme.M4V',
  });
  // A draft is withheld from the store with an empty answer that denies permission, while the same
  // view is open to it later.
  expect(await reader.answer('GET', `${address}/view`)).toEqual({
    data: null,
    hasPermission: false,
    covers: [],
  });
  await office.data('PUT', `${address}/publish`, {});
  // Publishing freezes the recipients: taking the stores away is refused with the same status as
  // publishing without any.
  expect(await office.status('PUT', address, { stores: [], groups: [] }), 'published').toBe(406);

  const listed = await reader.answer<AnnouncementList>('GET', '/announcementStores?annStatus=PB');
  const received = listed.data.find((one) => one.id === id)!;
  expect(received).toMatchObject({ status: { code: 'NV' }, attachments: [{ type: 'video', metric: null }] });
  // A byte range includes its last byte and subarray excludes its end, so 1000-1099 and (1000,
  // 1100) both mean the same 100 bytes.
  const part = await fetch(received.attachments[0].resource!, { headers: { Range: 'bytes=1000-1099' } });
  expect(Buffer.from(await part.arrayBuffer())).toEqual(film.subarray(1000, 1100));

  // Reports the status instead of failing on a refusal, and uses the reader's own store unless
  // another is given.
  const step = (name: string, { id: storeId } = own) =>
    reader.status('PUT', `/announcementStores/${id}/${storeId}/${name}`, {});
  const play = (currentTime: number) =>
    reader.data('POST', `/announcements/${video.id}/store/${own.id}/metric`, { currentTime, duration: 100 });
  // The calls are awaited from left to right: a store that is not the reader's is refused first,
  // and then the own one opens.
  expect([await step('open', other), await step('open')]).toEqual([403, 200]);
  // At 99.6 of 100 seconds the progress is cut to 99, not rounded to 100, and 99 seconds read
  // 00:01:39. The video is therefore unfinished and the reading is still refused.
  expect(await play(99.6)).toEqual({ visualized: true, progress: 99, time_progress: '00:01:39' });
  expect(await step('read'), 'before the end of the video').toBe(406);
  await play(100);
  // Going back to the third second does not lower the progress, which keeps the highest value
  // reached.
  expect(await play(3), 'played again').toMatchObject({ progress: 100 });
  // Opening is accepted even after reading, but must not undo it: the report below still shows
  // 'LD'.
  expect([await step('read'), await step('open')]).toEqual([200, 200]);

  expect(await reader.status('POST', '/announcements/report/stores', { id })).toBe(403);
  // One of the two stores is unread, hence 50 percent. The other has moved on from opened to read,
  // so 'AB' counts 0.
  expect(await office.data('POST', '/announcements/status', { id })).toMatchObject({
    NV: [{ quantity: 1, percentage: 50 }],
    AB: [{ quantity: 0 }],
    LD: [{ quantity: 1 }],
  });
  expect(await office.data('POST', '/announcements/report/stores', { id, sort: '-lido' })).toMatchObject([
    {
      id: own.id,
      statusCode: 'LD',
      readingTimeText: '1min',
      metrics: [{ type_media: 'video', progress: 100 }],
    },
    { id: other.id, statusCode: 'NV', dateStatus: null, metrics: [] },
  ]);

  const { url } = await office.answer<AnnouncementSpreadsheet>(
    'GET',
    `/announcements/announcementReport/${id}`,
  );
  // The first row holds the headings. Of the others, the store's name, its state and, in the last
  // column, the progress of the video are compared.
  const [, ...rows] = await readSheet(Buffer.from(await (await fetch(url)).arrayBuffer()));
  expect(rows.map((row) => [row[1], row[5], row.at(-1)])).toEqual([
    [own.name, 'Lido', 100],
    [other.name, 'Não visualizado', 0],
  ]);
});

test('a row of the grouped results counts the stores that are listed under it', async ({ server }) => {
  const office = await Api.signIn(server, 'admin');
  const { id } = sampleAnnouncement(server, 'Metas do mês');

  // Each grouping goes with the filter that narrows the store report to one of its rows.
  for (const [grouping, filter] of [
    ['group', 'groups'],
    ['vm', 'responsibles'],
    ['commercial', 'commercials'],
  ]) {
    const rows = await office.data<GroupingResult[]>('POST', '/announcements/statusByGroup', {
      id,
      grouping,
      sort: '-abTotal',
    });
    const counts = rows.map(({ abTotal }) => abTotal);
    // toSorted works on a copy, so the order received is compared with a true descending one. It
    // also makes the first row the one with the most opened stores.
    expect(counts, grouping).toEqual(counts.toSorted((one, other) => other - one));

    const query = { id, [filter]: [rows[0].id], status: ['AB'] };
    const opened = await office.answer<{ data: StoreResult[] }>(
      'POST',
      '/announcements/report/stores',
      query,
    );
    // The total must match the count in the grouped row, and the set of states must be exactly
    // 'AB', so an empty list fails as well as one with another state in it.
    expect(opened, grouping).toMatchObject({ meta: { total: counts[0] } });
    expect(new Set(opened.data.map(({ statusCode }) => statusCode))).toEqual(new Set(['AB']));
  }
});

test('the summary, the lists and the spreadsheet tell the same figures', async ({ server }) => {
  const office = await Api.signIn(server, 'admin');
  const { id, stores } = sampleAnnouncement(server, 'Como receber');
  // This order is relied on throughout: by the Portuguese names, by the entries of the report and
  // by the columns of the grouped tabs.
  const codes = ['NV', 'AB', 'LD'] as const;
  const summary = await office.data<ReadingStatusSummary<{ quantity: number; percentage: number }>>(
    'POST',
    '/announcements/status',
    { id },
  );
  const totals = codes.map((code) => summary[code][0].quantity);
  expect(await office.data('GET', `/announcements/${id}/view`)).toMatchObject({
    read: summary.LD[0].percentage,
  });

  const { url } = await office.answer<AnnouncementSpreadsheet>(
    'GET',
    `/announcements/announcementReport/${id}`,
  );
  const file = Buffer.from(await (await fetch(url)).arrayBuffer());
  const rowsOf = async (tab: string) => (await readSheet(file, tab)).slice(1);
  const states = (await rowsOf('Lojas')).map((cells) => cells[5]);
  // Counts the stores tab by state name, which gives the summary's totals a second source that
  // lists single stores.
  const counted = (name: string) => states.filter((state) => state === name).length;
  expect(['Não visualizado', 'Aberto', 'Lido'].map(counted)).toEqual(totals);

  const report = await office.data<{ stores: unknown[] }[]>('POST', '/announcements/report', { id });
  expect(report.map((entry) => entry.stores.length)).toEqual(totals);

  for (const [grouping, tab] of [
    ['group', 'Grupos'],
    ['vm', 'VMs'],
    ['commercial', 'Comerciais'],
  ]) {
    const exported = await rowsOf(tab);
    // The three counts stand side by side from the third column on: unread in cells[2], opened in
    // cells[3], read in cells[4]. Their sums match the totals only if no store is left out or
    // counted twice within a tab.
    const sums = codes.map((_, at) => exported.reduce((sum, cells) => sum + Number(cells[2 + at]), 0));
    expect(sums, tab).toEqual(totals);

    // A store's name finds the row under which it is counted, with all its figures.
    const query = { id, grouping, search: stores[0].name };
    const [row] = await office.data<GroupingResult[]>('POST', '/announcements/statusByGroup', query);
    // Put in the order of the tab's first six columns, so the searched row can be compared with
    // the exported ones cell by cell, wherever it stands in the sheet.
    const figures = [row.name, row.total, row.nvTotal, row.abTotal, row.ldTotal, row.ldPercent];
    expect(
      exported.map((cells) => cells.slice(0, 6)),
      tab,
    ).toContainEqual(figures);
  }
});
