/*
 * Tests how the office follows a published manual, from the counters and progress rows down to the
 * lists of stores. The expected numbers are worked out from the same execution objects that the
 * local server answers with, so a test can change an execution directly and then expect the page
 * to show it once it reads again. Numbers that are needed for comparison are therefore taken
 * before such a change. `server.next` prepares the next answer of an endpoint, here always a
 * failure, and so has to come before the action that sends the request.
 */
import { evaluate, sendToStore } from '../../server/company/evaluation/evaluating.ts';
import type { Execution, StoreStatus } from '../../server/company/manuals/execution.ts';
import type { Manual } from '../../src/interfaces/manuals/manual.ts';
import type { ManualProgressRow, ManualStoreRow } from '../../src/interfaces/manuals/manual-follow-up.ts';
import { Api } from '../support/api.ts';
import { FollowUp } from '../support/follow-up.ts';
import { sampleExecution } from '../support/manuals.ts';
import { StorePages } from '../support/store-pages.ts';
import { type App, expect, onDesktopAndPhone, test } from '../support/test.ts';

/**
 * Starts from one store's execution in the wanted status, from which the tests take both the
 * manual and the store.
 */
const sample = ({ server }: App, status: StoreStatus) => sampleExecution(server.world.networks[0], status);
const countIn = (executions: Iterable<Execution>, ...statuses: StoreStatus[]) =>
  [...executions].filter(({ status }) => statuses.includes(status)).length;

/**
 * Judges only the answers that have no evaluation yet, in the name of the store's supervisor. The
 * results go back last, because a sending needs a verdict on every answer.
 */
function approve(execution: Execution): void {
  for (const answer of execution.work.evidences.filter(({ evaluation }) => !evaluation)) {
    evaluate(answer, execution.store.supervisor, { action: 'AP', text: null, reasons: [] });
  }
  sendToStore(execution);
}

onDesktopAndPhone(() => {
  test('a counter opens its stores, and an evaluation moves one of them', async ({ app, page }) => {
    const office = new FollowUp(app);
    const execution = sample(app, 'AA');
    const { manual, store } = execution;
    // The counter for waiting stores joins two statuses. Both numbers are taken now, because
    // `approve` changes them later.
    const waiting = countIn(manual.executions.values(), 'AA', 'PA');
    const approved = countIn(manual.executions.values(), 'AP');
    await office.openListing('aprovador');
    await office.openManual(manual);
    await app.notice.acknowledge('Temos novidades');
    await app.see('ManualsDetailsActivePage');
    await expect(office.counter('Aguardando')).toContainText(`${waiting} de ${manual.executions.size}`);

    await office.counter('Aguardando').click();
    await office.settle(app.top.getByText(`${waiting} resultados`));
    await app.see('StoresActivePage');
    await office.search(store.name);
    // The end of the pattern keeps plural counts out: "11 resultados" does not match, so the
    // search must have left a single store.
    await office.settle(app.top.getByText(/1 resultado\s*$/));
    await office.stores.getByRole('button', { name: 'Detalhes' }).click();
    await expect(app.top.locator('pm-store-people')).toContainText(store.supervisor.userName);
    // The line above has waited for the details to open; without it, the button would also be
    // absent simply because nothing was shown yet.
    await expect(office.stores.getByRole('button', { name: 'Ligar' })).toHaveCount(0);
    await office.stores.getByRole('button', { name: 'Comentários 1' }).click();
    await office.settle(app.top.locator('pm-manual-task').first());
    await expect(app.top.getByRole('heading', { level: 1 })).toHaveText(store.name);

    // Changes the execution on the server while the store's page is open. On the way back the list
    // has to be read anew, and the search for this store among the waiting ones finds nothing.
    approve(execution);
    await page.goBack();
    await app.notice.answer('Sair');
    await office.settle(app.top.getByText('0 resultado'));
    await office.goBack();
    // An exact match is needed, since otherwise an expected 7 would also be found in 17.
    await office.settle(office.counter('Aprovadas').getByText(String(approved + 1), { exact: true }));
    await expect(office.counter('Aguardando')).toContainText(`${waiting - 1} de`);
    await app.seeNoDialog();

    await office.goBack();
    await office.settle(office.card(manual));
  });

  test('the older list of stores goes to its end, and leaves for the root when it fails', async ({
    app,
    server,
    isMobile,
  }) => {
    const listing = new StorePages(app);
    const { manual } = sample(app, 'AA');
    const approved = [...manual.executions.values()].filter(({ status }) => status === 'AP');
    // Leaves 25 approved stores, so that the list has one full page of 20 and a last one of 5.
    for (const { store } of approved.slice(25)) manual.executions.delete(store.id);
    const cards = app.top.locator('[store-card]');
    await listing.openListing('diretor');
    await listing.card(manual).getByRole('button', { name: 'Aprovadas' }).click();
    await listing.settle(cards.first());
    await app.see('StoresPage');
    await expect(cards).toHaveCount(20);

    // The phone loads more when the end of the list scrolls into view, the desktop by its button.
    if (isMobile) await app.top.locator('pm-list-state').scrollIntoViewIfNeeded();
    else await listing.button('Ver mais').click();
    await app.notice.acknowledge('Não há mais lojas para mostrar.');
    await expect(cards).toHaveCount(25);

    server.next('GET /manuals/:id/listStoreStatus', { status: 500 });
    await new FollowUp(app).search('Centro');
    await app.notice.acknowledge('Ops!');
    await expect(app.page).toHaveURL(/ManualsStoresViewListingPage$/);
    // A search starts again at page 1 and keeps the status that the list was opened with.
    const [asked] = server.received.filter(({ query }) => query.has('store'));
    expect(Object.fromEntries(asked.query)).toEqual({
      device: 'mobile',
      status: 'AP',
      page: '1',
      store: 'Centro',
    });
  });
});

test('a group has counters of its own, which narrow its stores and stay off the follow-up', async ({
  app,
  server,
}) => {
  const office = new FollowUp(app);
  const { manual } = sample(app, 'AA');
  const group = server.world.networks[0].groups[1];
  // Stores of the group that did not receive the manual have no execution and drop out, so the
  // length is the total that the group's row shows.
  const members = group.stores.flatMap(({ id }) => manual.executions.get(id) ?? []);
  // Empties the counter of rejected stores, which must then give a notice instead of opening an
  // empty list.
  for (const member of members) if (member.status === 'RP') member.moveTo('EM');
  await office.openListing('diretor');
  await office.openManual(manual);
  await office.search('CONCEI');
  // Given as an array, the expectation also requires that exactly one row is left.
  await expect(office.progressRows).toHaveText([new RegExp(`${group.name} \\(${members.length} lojas\\)`)]);

  await office.progressRows.click();
  await office.settle(office.counter('Aprovadas').getByText(`de ${members.length}`));
  await office.counter('Reprovadas').click();
  await app.notice.acknowledge('Não há lojas com este status.');
  await office.counter('Aprovadas').click();
  await office.settle(app.top.getByText(`${countIn(members, 'AP')} resultados`));
  await expect(office.counter('Aprovadas')).toHaveCount(0);
  await expect(app.top.getByRole('heading', { name: `Lojas por grupo - ${group.name}` })).toBeVisible();

  // Even when the manual cannot be read again, the follow-up has to show the totals of the whole
  // manual, not those of the group just left.
  server.next('GET /manuals/:id/get', { status: 500 });
  await office.goBack();
  await office.settle(office.progressRows.nth(1));
  await expect(office.counter('Aprovadas')).toContainText(`de ${manual.executions.size}`);
});

test("a person's counters are those of the stores in their care", async ({ app }) => {
  const office = new FollowUp(app);
  const { manual, store } = sample(app, 'AA');
  const { supervisor } = store;
  // Compares the supervisor objects themselves, so two people with the same name would not be
  // mixed up.
  const members = [...manual.executions.values()].filter((one) => one.store.supervisor === supervisor);
  const approved = countIn(members, 'AP');
  await office.openListing('diretor');
  await office.openManual(manual);
  await app.chooseTab('VM');
  await office.progressRows.filter({ hasText: supervisor.userName }).click();
  await expect(office.counter('Aprovadas')).toContainText(`${approved} de ${members.length}`);
  await office.counter('Aprovadas').click();
  await office.settle(app.top.getByText(`${approved} resultados`));
});

test('each list is fetched when it is first shown, and the stores grow page by page', async ({
  app,
  server,
}) => {
  const office = new FollowUp(app);
  const { manual, store } = sample(app, 'RP');
  // Shortens each list request to the end of its endpoint and its page, such as
  // `listStoreStatusAll2`, or `byGroup` where there is no page. Other requests are left out.
  const asked = () =>
    server.received.flatMap(({ endpoint, query }) =>
      /by[A-Z]|listStore/.test(endpoint ?? '') ? endpoint!.split('/').at(-1) + (query.get('page') ?? '') : [],
    );
  await office.openListing('diretor');
  await office.openManual(manual);
  await app.chooseTab('VM');
  await office.settle(office.progressRows.filter({ hasText: store.supervisor.userName }).first());
  await expect(app.top.getByRole('tab', { name: 'VM', exact: true })).toBeVisible();
  await app.chooseTab('Grupo');
  await app.chooseTab('Lojas');
  await office.settle(app.top.getByText(`${manual.executions.size} resultados`));
  await expect(office.stores).toHaveCount(20);

  // Fails the second page once. The button has to remain, and pressing it again must ask for page
  // 2 rather than skip to page 3.
  server.next('GET /manuals/:id/listStoreStatusAll', { status: 500 });
  await app.top.getByRole('button', { name: 'Ver mais' }).click();
  await app.notice.acknowledge('Ops!');
  await app.top.getByRole('button', { name: 'Ver mais' }).click();
  await office.settle(office.stores.nth(39));
  await app.checkAccess();
  // A look at one of them loses no place in the list, which is read anew.
  await office.stores.nth(39).getByRole('button', { name: 'Detalhes' }).click();
  await office.stores.nth(39).getByRole('button').first().click();
  await office.settle(app.top.locator('pm-manual-task').first());
  // Changes the total while the list is out of sight, so the new number can only come from a fresh
  // reading. The 40 cards and the opened details must survive it.
  manual.executions.delete([...manual.executions.keys()].at(-1)!);
  await office.goBack();
  await office.settle(app.top.getByText(`${manual.executions.size} resultados`));
  await expect(office.stores).toHaveCount(40);
  await expect(app.top.locator('pm-store-people')).toBeVisible();
  await office.search(store.name);
  await expect(office.stores).toHaveText([/Refazer.*1 de 2 tentativas/s]);
  // Page 1 opens the list, page 2 fails and is asked for again, pages 1 and 2 are reread on
  // return, and the search asks for page 1. The groups appear once although their tab was shown
  // twice.
  expect(asked()).toEqual([
    'byGroup',
    'bySupervisor',
    ...[1, 2, 2, 1, 2, 1].map((page) => `listStoreStatusAll${page}`),
  ]);
});

test('a report that fails is told, and a manual that is deleted on its page leads back to the list', async ({
  app,
  server,
}) => {
  const office = new FollowUp(app);
  const { manual } = sample(app, 'EM');
  await office.openListing('criador');
  await office.openManual(manual);
  server.next('GET /report/practical/stars/:id', { status: 500 });
  await app.top.getByRole('button', { name: 'Opções' }).click();
  await app.sheet.choose('Relatório 5 estrelas');
  await app.notice.acknowledge('Algo deu errado');

  await app.top.getByRole('button', { name: 'Opções' }).click();
  await app.sheet.choose('Excluir manual');
  await app.notice.confirmByTyping('excluir manual');
  await app.notice.acknowledge('O manual foi excluído.');
  // Waits for the list to fill, since in an empty one the deleted manual would be missing anyway.
  await office.settle(office.cards.first());
  await expect(office.card(manual)).toHaveCount(0);
  await app.see('ManualsListingActivePage');
});

test('every figure of the local server is the length of the list behind it', async ({ server }) => {
  const api = await Api.signIn(server, 'admin');
  const base = `/manuals/${sampleExecution(server.world.networks[0], 'PE').manual.id}`;
  const totalOf = async (path: string) => {
    interface Stores {
      data: ManualStoreRow[];
      meta: { pagination: { total: number } };
    }
    // The total comes from the pagination, because `data` may hold only one page of the stores.
    return (await api.answer<Stores>('GET', base + path)).meta.pagination.total;
  };
  const { for_details, totalStores } = await api.data<Manual>('GET', `${base}/get`);
  // The order matters: the counts are compared by position with the values of `for_details`.
  const codes = ['NI', 'VS', 'EM', 'AA', 'RP', 'AP'];
  const listed = await Promise.all(codes.map((code) => totalOf(`/listStoreStatus?status=${code}`)));
  expect(listed).toEqual(Object.values(for_details!).map(({ number }) => number));
  // The manual has a store in `PE`, which is not among the six codes. The sum can reach the total
  // only if such a store is counted under one of them.
  expect(listed.reduce((sum, count) => sum + count)).toBe(totalStores);

  for (const by of ['Group', 'Commercial', 'Supervisor']) {
    const rows = await api.data<ManualProgressRow[]>('GET', `${base}/by${by}`);
    // Each row's total is checked against the list for that row's id, and `Promise.all` keeps the
    // two in the same order.
    const totals = await Promise.all(rows.map(({ id }) => totalOf(`/storesBy${by}/${id}`)));
    expect(totals).toEqual(rows.map(({ total }) => total));
  }
  // The follow-up lists are closed to a store's own login.
  expect(await (await Api.signIn(server, 'loja')).status('GET', `${base}/listStoreStatusAll`)).toBe(403);
});
