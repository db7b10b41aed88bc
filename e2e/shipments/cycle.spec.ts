/*
 * Takes shipments through the local server with the rights of the office, the carrier and the
 * stores, each signed in through its own `Api`. The first test follows one shipment from draft to
 * finish, and every step builds on the state left by the one before, so its order cannot be
 * changed. The others start from sample shipments and check a narrower rule: repeated delivery,
 * average times, the item library, and whether lists, totals and notifications agree. Where a test
 * changes server objects directly, it does so to set dates or states, and then reads the result
 * through the API.
 */
import { now, onDay } from '../../server/company/dates.ts';
import { sampleNotifications } from '../../server/company/notifications/sample-notifications.ts';
import { logisticsOf } from '../../server/company/shipments/logistics.ts';
import type { LocalServer } from '../../server/server.ts';
import type { UserNotification } from '../../src/interfaces/notifications/user-notification.ts';
import type { Checklist, ChecklistDetail, ChecklistList } from '../../src/interfaces/shipments/checklist.ts';
import type { SummaryByDate, SummaryByUser } from '../../src/interfaces/shipments/checklist-dashboard.ts';
import type { DeliveryReason } from '../../src/interfaces/shipments/checklist-delivery.ts';
import type { ChecklistItem, DetailPhoto } from '../../src/interfaces/shipments/checklist-item.ts';
import type { ChecklistStore, ShipmentStoreList } from '../../src/interfaces/shipments/checklist-store.ts';
import type {
  ChecklistItemStatus,
  ChecklistStoreItem,
} from '../../src/interfaces/shipments/checklist-store-item.ts';
import { Api, storedPhoto } from '../support/api.ts';
import { samplePart, sampleShipment } from '../support/shipments.ts';
import { expect, test } from '../support/test.ts';

/** A shipment's way through the local server, without a browser. */

const PHOTO = storedPhoto('stores/poster-1-upright');
const SIGNED = {
  confirmed: true,
  nfeNumber: 4711,
  receiverName: 'Ana Lima',
  receiverDocument: '12.345.678-9',
  receiverPhone: '(11) 91234-5678',
  receiverPhoto: PHOTO,
};

const signIn = (server: LocalServer, ...logins: string[]) =>
  Promise.all(logins.map((login) => Api.signIn(server, login)));

/**
 * Takes the first entry of the list, which the tests expect to be the newest.
 */
const news = async (user: Api) => (await user.data<UserNotification[]>('POST', '/notifications/list', {}))[0];

test('a shipment is planned, delivered, found faulty, resent and finished, and each side sees what the other did', async ({
  server,
}) => {
  const [{ stores, groups }] = server.world.networks;
  const [office, carrier, store, neighbour] = await signIn(
    server,
    'admin',
    'transportadora',
    'loja',
    'loja.1.0002',
  );

  // Planning
  const [supplier] = await office.data<Checklist[]>('GET', '/suppliers/company');
  const items = (await office.data<ChecklistItem[]>('GET', '/checklists/items')).slice(0, 3);
  // The end is sent as a bare date; the server reads it as the last minute of that day, as the
  // check of the draft shows.
  const [startDate, endDate] = [onDay(0, '00:00'), onDay(3, '18:00').slice(0, 10)];
  const description = { name: 'Páscoa', startDate, endDate, description: '', supplierId: supplier.id };
  const { id } = await office.data<ChecklistDetail>('POST', '/checklists', description);
  const shipment = `/checklists/${id}`;
  // Pairs quantities with items by position, so `row(1, 5, 0, '')` asks for 5 of the first item
  // and none of the others for the second store.
  const row = (index: number, ...units: (number | string)[]) => ({
    id: stores[index].id,
    items: units.map((quantity, at) => ({ id: items[at].id, quantity })),
  });
  // Numbers, a numeric string and an empty string are mixed on purpose: they come back as 10, 4, 2
  // and 5, 0, 0.
  const grid = { stores: [row(0, 10, '4', 2), row(1, 5, 0, '')] };
  await office.data('PUT', `${shipment}/stores`, {
    groups: [groups[0].id],
    stores: [stores[0].id, stores[1].id],
  });
  await office.data('PUT', `${shipment}/items`, { items: items.map((item) => item.id) });
  // Stores and items are set but no quantities yet, so publishing is refused.
  expect(await office.status('PUT', `${shipment}/publish`, {})).toBe(406);
  await office.data('PUT', `${shipment}/quantities`, grid);
  expect(await office.data('GET', `${shipment}/quantities`)).toEqual({
    stores: [row(0, 10, 4, 2), row(1, 5, 0, 0)],
  });
  expect(await office.data('GET', shipment)).toMatchObject({
    status: { code: 'RS' },
    endDate: `${endDate} 23:59:00`,
    totalAmount: '370.50',
  });
  // Until publication the shipment exists for the office alone: the carrier gets a 404 and the
  // store an empty list.
  expect(await carrier.status('GET', shipment)).toBe(404);
  expect(await store.data('GET', '/checklists/byStore?name=pascoa')).toEqual([]);

  // Publication
  await office.data('PUT', `${shipment}/publish`, {});
  expect(await carrier.data('GET', '/checklists/supplier/list?status=AT&name=pascoa')).toMatchObject([
    { id, total: { pending: 2, overdue: 0, finished: 0 } },
  ]);
  const [mine, theirs] = await carrier.data<ChecklistStore[]>('GET', `${shipment}/notDelivered?store=`);
  const part = `/checklists/stores/${mine.id}`;
  const lines = (query = '') => store.data<ChecklistStoreItem[]>('GET', `${part}/items?${query}`);
  // The first store is owed 10 posters, 4 stickers and 2 displays. The later figures all follow
  // from these.
  const [posters, stickers, displays] = await lines();
  const at = (line: ChecklistStoreItem, end: string) => `${part}/items/${line.id}/${end}`;
  // A photo goes along only when something is reported as defective.
  const answer = (line: ChecklistStoreItem, status: string, received: number, defective = 0) =>
    store.status('PUT', at(line, 'status'), {
      status,
      received,
      defective,
      photos: defective ? [{ resource: PHOTO }] : null,
    });
  const read = () => store.data<ChecklistStore>('GET', part);
  // Reads the part again each time, so the second call confirms the second delivery and not the
  // first.
  const verify = async () =>
    store.data('PUT', `/checklists/deliveries/${(await read()).lastDelivery!.id}/verified`, {});
  const deliver = (to: ChecklistStore, body: object = SIGNED) =>
    carrier.status('POST', '/checklists/deliveries', { ...body, checklistStoreId: to.id });
  const progress = () => office.answer('GET', `${shipment}/progress`);
  const figure = (name: string) => office.data('GET', `/checklists/dashboard/${id}/${name}`);
  expect(posters.lastStatus).toMatchObject({ status: { code: 'PD' }, receivedQuantity: null });
  // Nothing has been delivered yet, so even a correct count is refused.
  expect(await answer(posters, 'RC', 10)).toBe(406);
  expect(await neighbour.status('GET', part)).toBe(404);

  // The carrier fails once, and then delivers once
  const [reason] = await carrier.data<DeliveryReason[]>('GET', '/checklists/deliveries/reasons');
  expect(await deliver(mine, { confirmed: false, reason: reason.id })).toBe(200);
  // A failed attempt leaves the part in transport, but its reason is kept for the dashboard.
  expect(await progress()).toMatchObject({ total: 2, delivered: 0, transport: 2 });
  // Array elements are awaited one after another, so the second call meets a part that is already
  // delivered, and is refused.
  expect([await deliver(mine), await deliver(mine)]).toEqual([200, 406]);
  expect(await news(store)).toMatchObject({
    type: 'NewDeliveryNotification',
    content: { checklist_store_id: mine.id },
  });
  expect(await read()).toMatchObject({
    badgeStatus: 'Falta conferir',
    lastDelivery: { confirmed: 1, verified: 0, nfeNumber: '4711' },
  });
  // After publication the same quantities may be sent again, but raising the second store's
  // posters from 5 to 6 is refused, even though nothing has reached that store.
  expect(await office.status('PUT', `${shipment}/quantities`, grid)).toBe(200);
  expect(await office.status('PUT', `${shipment}/quantities`, { stores: [row(1, 6)] })).toBe(406);
  expect(await office.status('DELETE', shipment)).toBe(406);

  // The store counts; a repeated answer is taken once
  expect([await answer(posters, 'RC', 9), await answer(posters, 'PB', 11)]).toEqual([406, 406]);
  // The repeated answer gets a 200 but adds nothing: the history further down has a single "PB".
  expect([await answer(posters, 'PB', 6, 1), await answer(posters, 'PB', 6, 1)]).toEqual([200, 200]);
  expect([await answer(stickers, 'PB', 0), await answer(displays, 'RC', 2)]).toEqual([200, 200]);
  await verify();
  expect(await lines('status=DF')).toMatchObject([{ id: posters.id, lastStatus: { photos: [{}] } }]);
  // Posters count twice, as absent (6 of 10 came) and as defective (1 of the 6), and stickers once
  // as not received. That makes three problems on two lines, with the displays as the one
  // received.
  expect(await office.answer<ShipmentStoreList>('GET', `${shipment}/all?status=PB&group=`)).toMatchObject({
    data: [{ badgeStatus: 'Problema reportado', items: { total: 3, received: 1, hasProblem: 2 } }],
    total: { total: 3, absent: 1, defective: 1, notReceived: 1 },
  });
  // A part with a problem counts as delivered but not as received here, while the office's list
  // below counts it under received.
  expect(await progress()).toMatchObject({ delivered: 1, transport: 1, received: 0, problem: 1 });
  expect(await office.data('GET', '/checklists?status=AT&search=pascoa')).toMatchObject([
    { id, total: { received: 1 } },
  ]);

  // A comment is unread for each until they open the thread
  await store.data('PUT', at(posters, 'comments'), { text: 'Faltam quatro.', resource: null });
  expect(await news(carrier)).toMatchObject({ content: { checklist_id: id, item_id: posters.id } });
  // Opening the thread marks it as read for the carrier, so this has to come before the unread
  // counts are asked for.
  expect(await carrier.data('GET', at(posters, 'comments'))).toMatchObject([{ comment: 'Faltam quatro.' }]);
  const unread = [carrier, office, store].map((user) => user.data('GET', at(posters, 'unreadComments')));
  // The carrier has read it and the store wrote it; only the office still has one to read.
  expect(await Promise.all(unread)).toEqual([0, 1, 0]);

  // One line is resent, the other cancelled
  const resend = (quantity: number) =>
    carrier.status('PUT', `${part}/resend`, {
      quantities: [{ item_id: posters.id, quantity }],
      delivery_date: onDay(5, '00:00').slice(0, 10),
    });
  const cancel = (user: Api, line: ChecklistStoreItem) =>
    user.status('PUT', at(line, 'cancel'), { justification: 'Esgotou' });
  await carrier.data('PUT', `${part}/analyze`, {});
  // Of 10 posters 6 came and 1 of those was defective, so 5 are usable and 5 are owed. Six is too
  // many, five is accepted, and a second five finds nothing left to resend.
  expect([await resend(6), await resend(5), await resend(5)]).toEqual([406, 200, 406]);
  // The store may not cancel here, and displays were received in full, so only the office's
  // cancelling of the stickers goes through.
  expect([
    await cancel(store, stickers),
    await cancel(office, displays),
    await cancel(office, stickers),
  ]).toEqual([406, 406, 200]);
  // The new delivery date moves the end of this part, and the cancelled line no longer counts: two
  // lines remain, one of them resent.
  expect(await read()).toMatchObject({
    badgeStatus: 'Reenviado',
    endDate: onDay(5, '23:59'),
    items: { total: 2, resent: 1 },
  });
  expect(await answer(posters, 'RC', 10)).toBe(406);
  // The second delivery opens the line for counting again. The store then reports all 10 posters
  // and not just the 5 that were resent.
  expect([await deliver(mine), await answer(posters, 'RC', 10)]).toEqual([200, 200]);
  await verify();
  const history = await office.data<ChecklistItemStatus[]>('GET', at(posters, 'status'));
  // Each change of state appears once, in order, without the refused or repeated answers.
  expect(history.map(({ status }) => status.code)).toEqual(['PD', 'PB', 'AN', 'RN', 'RC']);
  expect(await store.data('GET', '/checklists/byStore?status=FZ&name=pascoa')).toMatchObject([
    { badgeStatus: 'Entregue' },
  ]);

  // The dashboard
  expect(await figure('deliveryStatus')).toEqual({ transport: 1, received: 1, problem: 0 });
  // Both signed deliveries to the first store count, and the failed attempt does not.
  expect(await figure('deliverySchedule')).toMatchObject([{ delivered: 2 }]);
  expect(await figure('solved')).toEqual({ sent: 1, cancelled: 1 });
  expect(await figure('problems')).toEqual({ defective: 0, absent: 0, notReceived: 0 });
  // Reasons keep what was once reported, one each, while the current problems above have gone back
  // to zero.
  expect(await figure('reasons')).toMatchObject([{ quantity: 1 }, { quantity: 1 }, { quantity: 1 }]);
  expect(await figure('reasonsSupplier')).toEqual([{ reason: reason.description, quantity: 1 }]);
  expect(await figure('deliveriesOnTime')).toEqual({ ratio: 100 });
  // One of this user's two stores is received and one still in transport: 1 / 2 gives 50.
  expect(await figure('deliverySummaryByUser?role=APROVADOR')).toMatchObject([
    { name: 'Marcos Teixeira', ET: 1, RC: 1, total: 2, ratio: 50 },
  ]);

  // With its last store the shipment is finished
  const [last] = await neighbour.data<ChecklistStoreItem[]>('GET', `/checklists/stores/${theirs.id}/items`);
  await deliver(theirs);
  await neighbour.data('PUT', `/checklists/stores/${theirs.id}/items/${last.id}/status`, {
    status: 'RC',
    received: 5,
    defective: 0,
  });
  expect(await office.data('GET', '/checklists?status=FZ&search=pascoa')).toMatchObject([
    { id, total: { received: 2 } },
  ]);
});

test('what is sent again can be delivered before the store has counted the rest', async ({ server }) => {
  const part = samplePart(server.world.networks[0], 'Materiais de Natal');
  const [carrier] = await signIn(server, 'transportadora');
  // Gives the badges of this store's part as the carrier finds it among the undelivered, or an
  // empty list when there is nothing to bring.
  const toDeliver = async () => {
    const address = `/checklists/${part.shipment.id}/notDelivered?store=${part.store.code}`;
    return (await carrier.data<ChecklistStore[]>('GET', address)).map(({ badgeStatus }) => badgeStatus);
  };
  const [missing, ...others] = part.lines;
  missing.answer({ code: 'PB', received: 0, defective: 0 });
  expect(await toDeliver()).toEqual([]);
  // What is resent is exactly what the line still lacks, with a date far enough ahead not to have
  // passed.
  part.resend(new Map([[missing, missing.shortfall]]), '2999-01-31');
  // The badge still tells the store to count the other lines, but the carrier must find the part
  // already: the badge does not decide what can be delivered.
  expect(await toDeliver()).toEqual(['Falta conferir']);
  for (const line of others) line.answer({ code: 'RC', received: line.quantity, defective: 0 });
  // With the other lines counted, only the resent one is open and the badge changes. The part
  // stays in the list until it is delivered.
  expect(await toDeliver()).toEqual(['Reenviado']);
  const delivery = { ...SIGNED, checklistStoreId: part.id };
  expect(await carrier.status('POST', '/checklists/deliveries', delivery)).toBe(200);
  expect(await toDeliver()).toEqual([]);
});

test('the average times run from each delivery, report and first message to its answer', async ({
  server,
}) => {
  const [network] = server.world.networks;
  const part = samplePart(network, 'Kit volta às aulas');
  const [line] = part.lines;
  const receiver = { invoice: '1', name: 'Ana', document: '', phone: '' };
  const text = { text: 'Olá', image: null };
  // The first delivery is confirmed after 5 hours. The second never is and must be left out of the
  // average.
  part.deliver({ receiver }, '2020-01-01 08:00:00').verifiedAt = '2020-01-01 13:00:00';
  part.deliver({ receiver }, '2020-01-02 08:00:00');
  line.answer({ code: 'PB', received: 0, defective: 0 }, '2020-01-02 09:00:00');
  line.analyse('2020-01-03 09:00:00');
  // The report of 2 January 09:00 ends with this cancelling on 4 January 12:00, after 2 days and 3
  // hours. The analysis in between does not end it.
  line.cancel('Esgotou', '2020-01-04 12:00:00');
  line.comment(part.store.responsible, text, '2020-01-02 09:00:00');
  // A second message before any answer does not start the clock again: the time runs from 09:00 to
  // the carrier's reply at 10:00 the next day, 1 day and 1 hour.
  line.comment(part.store.responsible, text, '2020-01-02 20:00:00');
  line.comment(part.shipment.settings.carrier!.user!, text, '2020-01-03 10:00:00');

  const [office] = await signIn(server, 'admin');
  const times = ['averageTimeStore', 'averageTimeSupplier/problems', 'averageTimeSupplier/messages'].map(
    (name) => office.data('GET', `/checklists/dashboard/${part.shipment.id}/${name}`),
  );
  expect(await Promise.all(times)).toEqual([
    { dias: 0, horas: 5 },
    { dias: 2, horas: 3 },
    { dias: 1, horas: 1 },
  ]);
});

test('an item has a name of its own and five photos at most, and stays with its shipment when it leaves the library', async ({
  server,
}) => {
  const [office, store] = await signIn(server, 'admin', 'loja');
  const draft = sampleShipment(server.world.networks[0], 'Kit liquidação de janeiro');
  // Encoded because the "&" in the name would otherwise end the parameter.
  const named = (name: string) => office.data('GET', `/checklists/items?name=${encodeURIComponent(name)}`);
  const item = await office.data<ChecklistItem>('POST', '/checklists/items', {
    name: 'Fita & laço',
    resource: PHOTO,
  });
  const address = `/checklists/items/${item.id}`;
  // The search ignores case but wants the whole name, so "Fita" alone finds nothing.
  expect([await named('fita & LAÇO'), await named('Fita')]).toEqual([[item], []]);
  // Neither capitals nor a space at the end make it another name.
  expect(await office.status('POST', '/checklists/items', { name: 'FITA & LAÇO ' })).toBe(406);
  // The value comes back as a number, and the empty resource leaves the stored picture as it was.
  expect(await office.data('PUT', address, { ...item, value: '2.5', resource: '' })).toEqual({
    ...item,
    value: 2.5,
  });
  expect(await store.status('GET', address)).toBe(403);

  const addDetail = () =>
    office.data<DetailPhoto>('PUT', `${address}/details`, { observation: '', resource: PHOTO });
  // The item's own picture and these four make five, so the next one is refused. They are added
  // one by one, which keeps their order certain.
  const [first, second] = [await addDetail(), await addDetail(), await addDetail(), await addDetail()];
  await expect(addDetail()).rejects.toThrow('406');
  await office.data('DELETE', `/checklists/details/${first.id}`);
  await office.data('PUT', `/checklists/details/${second.id}`, { observation: 'O nó' });

  // The item enters the shipment before it leaves the library; from then on only the shipment
  // still shows it.
  await office.data('PUT', `/checklists/${draft.id}/items`, { items: [item.id] });
  await office.data('DELETE', address);
  expect(await named(item.name)).toEqual([]);
  // Four details less the deleted one leave three, and the note written on the second now stands
  // first.
  expect(await office.data('GET', `/checklists/${draft.id}/items`)).toMatchObject([
    { id: item.id, details: [{ observation: 'O nó' }, {}, {}] },
  ]);
});

test('the samples show the store each state, lie in the past, and add up in every list', async ({
  server,
}) => {
  const [network] = server.world.networks;
  const [office, carrier, store] = await signIn(server, 'admin', 'transportadora', 'loja');
  const mine = await store.data<ChecklistStore[]>('GET', '/checklists/byStore?status=PD');
  // A set, because it matters that each state occurs and not how often.
  expect(new Set(mine.map(({ badgeStatus }) => badgeStatus))).toEqual(
    new Set(['Em transporte', 'Falta conferir', 'Problema reportado', 'Reenviado']),
  );
  const late = samplePart(network, 'Sinalização nova');
  const cancellation = `/checklists/stores/${late.id}/items/${late.lines[0].id}/cancel`;
  // A store is allowed to cancel in this sample, whereas the first test has the same call refused
  // for a part that is not late.
  expect(await store.status('PUT', cancellation, { justification: 'Não chegou' })).toBe(200);

  const { shipments } = logisticsOf(network);
  // Shipments that have not been published are left out, and for the others the last state of each
  // line is compared with the present.
  const dates = shipments.flatMap(({ publishedAt, lines }) =>
    publishedAt ? lines.map(({ last }) => last.date) : [],
  );
  expect(dates.filter((date) => date > now())).toEqual([]);

  // 11, 2 and 2 make the 15 shipments that the last test expects in each company.
  expect(await office.data('GET', '/checklists/statusTotal?status=AT,FZ,RS')).toEqual([
    { status: 'AT', total: 11 },
    { status: 'FZ', total: 2 },
    { status: 'RS', total: 2 },
  ]);
  expect((await carrier.answer<ChecklistList>('GET', '/checklists/supplier/list?status=AT')).meta.total).toBe(
    10,
  );
  // Commas between thousands are taken out first, as `Number` would turn "1,250.00" into NaN.
  const amounts = (await office.data<Checklist[]>('GET', '/checklists?status=AT&sort=-totalAmount')).map(
    ({ totalAmount }) => Number(totalAmount.replaceAll(',', '')),
  );
  // `toSorted` returns a copy; sorting in place would compare the list with itself.
  expect(amounts).toEqual(amounts.toSorted((one, other) => other - one));

  const { id, stores } = late.shipment;
  const listed = async (query: string) =>
    (await office.answer<ShipmentStoreList>('GET', `/checklists/${id}/${query}`)).meta.total;
  // Each figure of the progress must equal the length of the list that it stands for.
  expect(await office.answer('GET', `/checklists/${id}/progress`)).toMatchObject({
    total: stores.length,
    delivered: await listed('delivered'),
    transport: await listed('all?status=ET'),
    received: await listed('all?status=RC'),
    problem: await listed('all?status=PB'),
  });
  const byDate = await office.data<SummaryByDate>('GET', `/checklists/dashboard/${id}/deliverySummaryByDate`);
  const byUser = await office.answer<SummaryByUser>(
    'GET',
    `/checklists/dashboard/${id}/deliverySummaryByUser?role=EXECUTOR`,
  );
  // Adds one column over all days, to be compared with the total that the summary by user gives
  // for the same shipment.
  const sum = (name: string) => byDate.data.reduce((total, day) => total + Number(day[name]), 0);
  expect([sum('total'), sum('estimated'), byUser.meta.total]).toEqual([45, 45, 45]);
});

test('the sample notifications lead to threads that their readers may open, in every company', async ({
  server,
}) => {
  for (const network of server.world.networks) expect(logisticsOf(network).shipments).toHaveLength(15);
  const [network] = server.world.networks;
  for (const login of ['admin', 'transportadora', 'loja']) {
    const [api] = await signIn(server, login);
    // The "@" keeps "loja" from matching longer logins such as "loja.1.0002".
    const user = network.people.find(({ email }) => email.startsWith(`${login}@`))!;
    const about = sampleNotifications(network, user).filter(({ content }) => content.item_id);
    expect(about).toHaveLength(2);
    for (const { content } of about) {
      const thread = `/checklists/stores/${content.checklist_store_id}/items/${content.item_id}/comments`;
      // `data` throws when the server refuses, so this checks both that the reader may open the
      // thread and that there is something in it.
      expect(await api.data('GET', thread)).not.toEqual([]);
    }
  }
});
