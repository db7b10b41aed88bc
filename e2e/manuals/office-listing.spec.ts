/*
 * Drives the head office's list of manuals in a browser and compares what it shows with the
 * server's world, which the tests read and change directly. Manuals are picked from the first
 * network by status, the steps go through FollowUp and App, and the outcome is read from the
 * cards, the tab counts or the recorded queries. Some expected numbers come from the world, others
 * are fixed counts of the sample data, such as three drafts, so a change in that data changes what
 * passes. A reply prepared with server.next has to be set before the click that asks for it.
 */
import { manualsOf } from '../../server/company/manuals/manuals.ts';
import { FollowUp } from '../support/follow-up.ts';
import { requestsTo } from '../support/requests.ts';
import { type App, expect, onDesktopAndPhone, test } from '../support/test.ts';

const LIST = 'GET /manuals';

/**
 * The filter makes a new array on each call, so a result taken before a deletion keeps the deleted
 * manual and its index.
 */
const manualsIn = ({ server }: App, status: string) =>
  manualsOf(server.world.networks[0]).all.filter((manual) => manual.status === status);
/**
 * Plain objects let toMatchObject compare a few parameters and ignore the rest.
 */
const queries = ({ server }: App) => requestsTo(server, LIST).map(({ query }) => Object.fromEntries(query));

onDesktopAndPhone(() => {
  test('head office finds a manual by tab, order and search, and edits a copy of it', async ({ app }) => {
    const office = new FollowUp(app);
    const active = manualsIn(app, 'AT');
    await office.openListing('admin');
    await app.see('ManualsListingActivePage');
    await expect(app.top.locator('list-summary')).toContainText(`${active.length} Manuais ativos`);
    await expect(office.cards.first()).toContainText('Começa em');
    await expect(office.cards.first().locator('pm-status-chip, pm-tag-gallery-five-stars')).toHaveCount(0);

    // The recurrence filter stays on when the tab changes: the last query further down still
    // carries recurrence 'true'.
    await app.top.getByRole('switch').click();
    await office.settle(office.cards.first().getByText('Recorrência'));
    await office.cards.first().getByRole('button', { name: 'Opções' }).click();
    // Given an array, toHaveText checks number and order too, so one entry more or less fails.
    await expect(app.sheet.entries).toHaveText([
      'Duplicar manual',
      'Editar manual',
      'Editar recorrência',
      'Ver manual',
      'Galeria 5 estrelas',
      'Compartilhar manual',
      'Excluir manual',
      'Progresso diário',
      'Relatório 5 estrelas',
      'Cancelar',
    ]);
    await app.sheet.choose('Cancelar');

    const [draft] = manualsIn(app, 'RS');
    await app.chooseTab('Rascunhos');
    await office.settle(app.top.getByRole('tab', { name: 'Rascunhos 3' }));
    await expect(app.top.locator('list-summary, pm-progress-bar, .pm-stretched')).toHaveCount(0);
    // The count in the tab follows the search: three drafts become one, which also needs this name
    // to fit a single draft.
    await app.top.getByPlaceholder('Buscar').fill(draft.settings.name);
    await office.settle(app.top.getByRole('tab', { name: 'Rascunhos 1' }));
    expect(queries(app).at(-1)).toMatchObject({
      status: 'RS',
      name: draft.settings.name,
      recurrence: 'true',
    });

    await office.choose(draft, 'Duplicar manual');
    await expect(app.page).toHaveURL(/ManualsCreatePage$/);
    // This count is read once and without retrying, so the wait for the create page has to come
    // first. Three drafts and the copy make four.
    expect(manualsIn(app, 'RS')).toHaveLength(4);
  });
});

test("a manual's long instructions can be read without a mouse", async ({ app }) => {
  const office = new FollowUp(app);
  const [manual] = manualsIn(app, 'AT');
  const orientation = '<p>Monte a vitrine com <b>três manequins</b>, o do centro de frente.</p>'.repeat(40);
  // The long text must be in the world before the listing opens, because the page gets it from
  // there.
  manual.settings = { ...manual.settings, orientation };
  await office.openListing('admin');
  await office.card(manual).getByRole('button', { name: 'Ver mais' }).click();
  await expect(app.dialog.getByRole('heading', { name: manual.settings.name })).toBeVisible();
  await app.checkAccess();
});

test('neither a failed page nor a deletion makes the list skip a manual', async ({ app, server }) => {
  const office = new FollowUp(app);
  // Taken once, before anything is deleted, so the indices below stay fixed: ended[0] is the first
  // manual deleted and ended[15] the second.
  const ended = manualsIn(app, 'FZ');
  const more = app.top.locator('pm-list-state').getByRole('button', { name: 'Ver mais' });
  await office.openListing('admin');
  await app.chooseTab('Encerrados');
  await office.settle(office.card(ended[0]));

  await office.choose(ended[0], 'Excluir manual');
  await app.notice.confirmByTyping('EXCLUIR MANUAL');
  await app.notice.acknowledge('O manual foi excluído.');
  // The first page has ten cards, and one of them has just been deleted.
  await expect(office.cards).toHaveCount(9);
  await expect(app.top.getByRole('tab', { name: `Encerrados ${ended.length}` })).toBeVisible();

  // The failed request must not count as a loaded page, or the second click would go on to the
  // page after it.
  server.next(LIST, { status: 500 });
  await more.click();
  await app.notice.acknowledge('Não foi possível carregar os dados.');
  await more.click();
  // Ten cards less one, then a successful load: the manuals at 1 to 20 must follow each other.
  // Number 10 moved up into the first page's range through the deletion, and would be missing if
  // the list simply asked for the second page.
  await expect(office.cards.getByRole('heading')).toHaveText(
    ended.slice(1, 21).map(({ settings }) => settings.name),
  );

  // The way back from a manual leads to its place in the list.
  await office.openManual(ended[15]);
  await app.notice.acknowledge('Temos novidades');
  await office.goBack();
  await expect(office.card(ended[15])).toBeInViewport();
  await office.openManual(ended[15]);
  await app.top.getByRole('button', { name: 'Opções' }).click();
  await app.sheet.choose('Excluir manual');
  await app.notice.confirmByTyping('EXCLUIR MANUAL');
  await app.notice.acknowledge('O manual foi excluído.');
  // The deleted card cannot be scrolled to any more, so its neighbour before it marks the place.
  await expect(office.card(ended[14])).toBeInViewport();
  await expect(office.card(ended[15])).toHaveCount(0);
});

test('a long menu is shown whole in a low window, and a double click chooses nothing in it', async ({
  app,
  page,
}) => {
  const office = new FollowUp(app);
  await page.setViewportSize({ width: 1366, height: 650 });
  await office.openListing('admin');
  await office.cards.first().getByRole('button', { name: 'Opções' }).click();
  // A ratio of 1 asks for the whole entry. With the first and the last both in view, the menu fits
  // into the 650 pixels.
  await expect(app.sheet.entries.first()).toBeInViewport({ ratio: 1 });
  await expect(app.sheet.entries.last()).toBeInViewport({ ratio: 1 });

  // A browser reports the second click of a double click with detail 2. If this one were taken, it
  // would choose the first entry, which in the test above is 'Duplicar manual', and a fourth draft
  // would appear.
  await app.sheet.entries.first().dispatchEvent('click', { detail: 2 });
  await app.sheet.choose('Cancelar');
  expect(manualsIn(app, 'RS')).toHaveLength(3);
});

test('who may not write sees no drafts and nothing that changes a manual', async ({ app }) => {
  const office = new FollowUp(app);
  await office.openListing('visualizador');
  await expect(app.top.getByRole('tab')).toHaveCount(2);
  await expect(app.top.locator('#criar-manual')).toHaveCount(0);
  await office.cards.first().getByRole('button', { name: 'Opções' }).click();
  // This wait comes first because a count of zero would also hold while the menu is still closed.
  await expect(app.sheet.entries.filter({ hasText: 'Ver manual' })).toBeVisible();
  await expect(app.sheet.entries.filter({ hasText: /Duplicar|Editar|Excluir|diário/ })).toHaveCount(0);
});
