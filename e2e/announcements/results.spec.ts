/*
 * Checks the results of an announcement as head office sees them: tables on the desktop, cards and
 * swiping on a phone, and the report of a supervisor's stores. Most steps go through asked, which
 * ties an action to the one request it causes and gives back the body, so that sorting, paging and
 * filters are judged by the question sent to the server as well as by what is shown. The steps
 * within a test build on each other, since the page keeps its sort, page and filters between them.
 * The filter dialog and the report are opened from a workbench.
 */
import { readSheet } from 'read-excel-file/node';
import type { EndpointName } from '../../server/router.ts';
import { openResults, sampleAnnouncement } from '../support/announcements.ts';
import { swipeLeft } from '../support/swipe.ts';
import { bodiesTo } from '../support/requests.ts';
import { type App, expect, PHONE, test } from '../support/test.ts';

const GROUPED = 'POST /announcements/statusByGroup';
const STORES = 'POST /announcements/report/stores';
const ERROR = 'Ops';

/**
 * A string has to be the whole name, in the same case. Otherwise 'Aberto' would also find 'Não
 * aberto'. With a pattern, exact has no effect.
 */
const button = (app: App, name: string | RegExp) => app.top.getByRole('button', { name, exact: true });
const rows = (app: App) => app.top.locator('tbody tr');

/** Does something, and waits until the list that it asks for is there. Gives the question. */
async function asked(app: App, endpoint: EndpointName, act: () => Promise<unknown>) {
  // Counted before the action, so that an earlier question to the same endpoint is not taken for
  // the new one. An action that sends nothing fails here after the wait, and so does one already
  // found to have sent two.
  const before = bodiesTo(app.server, endpoint).length;
  await act();
  await expect.poll(() => bodiesTo(app.server, endpoint).length).toBe(before + 1);
  // The request alone does not mean that the list has changed; rows read while the loading sign is
  // up could be the old ones.
  await expect(app.page.locator('ion-loading')).toHaveCount(0);
  return bodiesTo(app.server, endpoint).at(-1);
}

test.describe('on the desktop', () => {
  test('head office sorts the groups, goes to the stores of one, and exports the results', async ({
    app,
    server,
  }) => {
    const { id, stores } = sampleAnnouncement(server, 'Metas');
    expect(await asked(app, GROUPED, () => openResults(app, 'Metas'))).toEqual({
      id,
      grouping: 'group',
      page: 1,
    });
    await app.see('AnnouncementsListingAdmDetailPage');
    await expect(app.top.locator('ion-segment-button')).toHaveText(['Comercial', 'Grupo', 'VM', 'Lojas']);
    // Wants a real share: 7 % or 40 % fits, 0 % and 100 % do not.
    await expect(app.top.getByTitle('Lido no Prazo')).toContainText(/[1-9]\d?\s*%/);

    // The order matters, as every column remembers its own direction. 'Não aberto' first sorts
    // upwards, and downwards when pressed again, even though 'Aberto' was pressed in between. The
    // names start downwards.
    for (const [title, sort] of [
      ['Nome do grupo', '-name'],
      ['Não aberto', 'nvTotal'],
      ['Aberto', 'abTotal'],
      ['Não aberto', '-nvTotal'],
      ['Aberto', '-abTotal'],
    ]) {
      const query = await asked(app, GROUPED, () => button(app, title).click());
      expect(query).toEqual({ id, grouping: 'group', status: [], search: null, sort, page: 1 });
    }
    expect(await asked(app, GROUPED, () => button(app, '2').click())).toMatchObject({
      sort: '-abTotal',
      page: 2,
    });
    // Back to the first page with '-abTotal' still in force, so the first row is the group with
    // the most opened stores.
    await asked(app, GROUPED, () => button(app, '1').click());

    const name = await rows(app).first().getByRole('rowheader').innerText();
    // The leading comma keeps 'Não aberto:' out, which a search by part of the name would
    // otherwise find too.
    const opened = rows(app).first().getByRole('button', { name: ', Aberto:' });
    // Read before the press, because the table gives way to the stores. The same number must then
    // appear as their total.
    const count = await opened.innerText();
    expect(await asked(app, STORES, () => opened.click())).toEqual({
      id,
      search: null,
      sort: null,
      page: 1,
      status: ['AB'],
      groups: [expect.any(Number)],
    });
    await expect(app.top.locator('custom-select-filter')).toContainText(['Abertos', name]);
    await expect(app.top.locator('footer-pagination')).toContainText(`de ${count} itens`);
    await expect(rows(app).first()).toContainText('Aberto em');
    await app.checkAccess();

    // The list that drops down is left by a click elsewhere, and used without a mouse.
    const chosenStatus = button(app, 'Status Abertos');
    // Found anew at every use, so it can be named before the list is open. It also tells whether
    // the list is open, as long as a status is chosen.
    const none = button(app, 'Nenhum');
    await chosenStatus.click();
    await expect(button(app, 'Abertos')).toHaveAttribute('aria-pressed', 'true');
    await app.checkAccess();
    await app.top.getByRole('heading', { level: 1 }).click();
    await expect(none).toHaveCount(0);
    await chosenStatus.press('Enter');
    await expect(none).toBeVisible();
    // Tab reaches the first choice and Enter takes it, which clears the status: the button is then
    // called 'Status' again, and 'Nenhum' is no longer offered.
    await app.page.keyboard.press('Tab');
    await app.page.keyboard.press('Enter');
    await app.top.locator('results-search').getByRole('button', { name: 'Status' }).click();
    await expect(button(app, 'Abertos')).toHaveAttribute('aria-pressed', 'false');
    await expect(none).toHaveCount(0);
    await app.page.keyboard.press('Escape');
    await expect(button(app, 'Abertos')).toHaveCount(0);
    await app.top.getByRole('textbox').fill('não há');
    const searched = await asked(app, STORES, () => button(app, 'Filtrar').click());
    // The cleared status is missing from the question altogether, while the group chosen at the
    // start still narrows it.
    expect(searched).toEqual({ id, search: 'não há', sort: null, page: 1, groups: [expect.any(Number)] });
    await expect(app.top).toContainText('Nenhum registro encontrado');

    const saving = app.page.waitForEvent('download');
    await button(app, 'Exportar relatório').click();
    const file = await saving;
    expect(file.suggestedFilename()).toMatch(/^comunicado-[\d-]+\.xlsx$/);
    // One row for the headings and one for each store of the announcement. The search that found
    // nothing is still in place, so the export does not follow it.
    expect(await readSheet(await file.path())).toHaveLength(stores.length + 1);
  });

  test("the list of people is as it was after a look at one person's stores", async ({ app, server }) => {
    await asked(app, GROUPED, () => openResults(app, 'Metas'));
    await asked(app, GROUPED, () => app.chooseTab('VM'));
    await asked(app, GROUPED, () => button(app, 'Lojas').click());
    await asked(app, GROUPED, () => button(app, '2').click());
    // This reads at once without waiting, and relies on asked having seen the second page arrive.
    const people = await rows(app).getByRole('rowheader').allTextContents();

    const query = await asked(app, STORES, () => rows(app).first().getByText('Média').click());
    expect(query).toMatchObject({ responsibles: [expect.any(Number)], sort: null, page: 1 });
    const person = app.top.locator('pm-announcement-employee-selected-card');
    const email = person.getByRole('link', { name: 'Email' });
    await expect(email).toHaveAttribute('href', /^mailto:.+@/);
    // In the same window a webmail would take the application's place.
    await expect(email).toHaveAttribute('target', '_blank');
    // Sorts the stores as well, so that a sort shared by both lists would show when the people
    // come back.
    await asked(app, STORES, () => button(app, 'Data do status').click());
    await app.checkAccess();

    await button(app, 'Fechar').click();
    await expect(rows(app).getByRole('rowheader')).toHaveText(people);
    // The four are the opening, the tab, the sort and the second page. Closing the person must
    // bring the list back without a fifth.
    expect(bodiesTo(app.server, GROUPED)).toHaveLength(4);

    server.next(GROUPED, { status: 401 });
    await button(app, '1').click();
    await app.notice.acknowledge(ERROR);
    await app.see('AnnouncementsListingAdmPage');
    // The refused question counts among the received ones. It still carries the tab and the sort
    // chosen before the person was opened.
    expect(bodiesTo(app.server, GROUPED).at(-1)).toMatchObject({ grouping: 'vm', sort: 'total', page: 1 });
  });

  test('the filter dialog keeps the ticks of one list only', async ({ app, server }) => {
    await app.openWorkbench('announcements');
    await button(app, 'results filter').click();
    const { dialog } = app;
    await dialog.getByLabel('Não lidos').check();
    // Has to be exact, because 'Não lidos' contains the same word.
    await dialog.getByLabel('Lidos', { exact: true }).check();
    await dialog.getByLabel('Região').first().check();
    await app.checkAccess();
    await dialog.getByRole('button', { name: 'VM' }).click();
    // A tick in this list drops the one set under 'Região'. Changing to 'Comercial' without
    // ticking anything drops nothing, so the outcome has both statuses, one responsible and no
    // groups, although the grouping is the last tab shown.
    await dialog.locator('.entry').first().click();
    await dialog.getByRole('button', { name: 'Comercial' }).click();
    await dialog.getByRole('button', { name: 'Aplicar filtros' }).click();
    await expect(app.top.locator('output')).toHaveText(
      /^{"grouping":"commercial","status":\["NV","LD"\],"groups":\[\],"responsibles":\[\d+\],"commercials":\[\]}$/,
    );

    server.next('GET /announcements/:id/filters', { status: 500 });
    await button(app, 'results filter').click();
    await app.notice.acknowledge(ERROR);
    // The output still held the earlier choice, so this text can only come from the second, failed
    // opening.
    await expect(app.top.locator('output')).toHaveText('nothing');
  });
});

test.describe('on a phone', () => {
  test.use(PHONE);

  test('head office swipes through the lists, sorts and searches the stores, and finds whom to call', async ({
    app,
    server,
  }) => {
    const announcement = sampleAnnouncement(server, 'Metas');
    await asked(app, GROUPED, () => openResults(app, 'Metas'));
    await app.see('AnnouncementsListingAdmDetailPage');
    await asked(app, GROUPED, () => button(app, 'Ver mais').click());
    // Counting starts at zero, so this is the eleventh card: the second page is added below the
    // first and does not replace it.
    await expect(app.top.locator('pm-announcement-group-card').nth(10)).toContainText('Lidos');

    const swiped = await asked(app, GROUPED, () => swipeLeft(app.top.locator('.swiper-initialized'), 340));
    expect(swiped).toEqual({ id: announcement.id, grouping: 'commercial', status: [], page: 1 });
    await asked(app, STORES, () => app.top.locator('pm-announcement-employee-card').first().click());
    await expect(app.top.getByRole('heading', { name: /^Suas lojas \(\d+\)$/ })).toBeVisible();
    await expect(app.top.getByRole('link', { name: 'Ligar' })).toHaveAttribute('href', /^tel:/);
    await app.checkAccess();
    // Going back by the button and by the browser must both lead to the people again, and each
    // person opened afterwards has to ask for stores anew.
    const people = app.top.locator('pm-announcement-employee-card');
    await button(app, 'Voltar').click();
    await asked(app, STORES, () => people.last().click());
    await app.page.goBack();
    await asked(app, STORES, () => people.first().click());

    const sortBy = async (choice: string) => {
      await button(app, 'Ordenar por').click();
      return asked(app, STORES, () => app.dialog.getByRole('button', { name: choice }).click());
    };
    // The same choice means a different sort in each place: 'status' for the stores of one person,
    // 'lido' in the tab with all stores.
    expect(await sortBy('Padrão')).toMatchObject({ sort: 'status', commercials: [expect.any(Number)] });
    await asked(app, STORES, () => app.chooseTab('Lojas'));
    await expect(app.top).toContainText(`Lojas (${announcement.stores.length})`);
    expect(await sortBy('Padrão')).toEqual({ id: announcement.id, search: null, sort: 'lido', page: 1 });
    const cards = app.top.locator('pm-announcement-store-card');
    await expect(cards.first().locator('.pm-chip')).toHaveText(['Não aberto']);
    // Closing the sort dialog is no mere cancelling: it takes the sort away and asks for the list
    // again.
    expect(await sortBy('Fechar')).toMatchObject({ sort: null });

    const [store] = announcement.stores;
    await button(app, 'Buscar').click();
    await expect(app.top.getByRole('textbox')).toBeFocused();
    // Typed on the keyboard and not into the field, which works only because the search box takes
    // the focus by itself.
    await app.page.keyboard.type(store.name);
    await asked(app, STORES, () => app.page.keyboard.press('Enter'));
    await expect(app.top).toContainText('Não há mais itens para mostrar');
    await cards.first().click();
    await expect(app.dialog).toContainText(store.responsible.userName);
    await app.checkAccess();
    await app.dialog.getByRole('button', { name: 'Fechar' }).click();

    // Cancelling removes the text box and also asks again without the search.
    expect(await asked(app, STORES, () => button(app, 'Cancelar').click())).toMatchObject({ search: null });
    await expect(app.top.getByRole('textbox')).toHaveCount(0);
  });

  test('the reading report lists the stores of a supervisor and offers their phones', async ({
    app,
    server,
  }) => {
    await app.openWorkbench('announcements');
    const query = await asked(app, 'POST /announcements/report', () =>
      button(app, 'report of a supervisor').click(),
    );
    expect(query).toEqual({
      id: sampleAnnouncement(server, 'Como receber').id,
      responsibles: [expect.any(Number)],
    });
    await app.see('AnnouncementsListingAdmReportPage');
    const calls = button(app, /^Ligar para /);
    // The number in the heading must equal the call buttons. They are counted at once, so the list
    // has to be complete by now, which asked has seen to.
    await expect(app.top.getByRole('heading', { level: 3 })).toContainText(`(${await calls.count()} lojas)`);
    await calls.first().click();
    // Exactly two entries: a phone number, known by four digits in a row, and the way out.
    await expect(app.sheet.entries).toHaveText([/\d{4}/, 'Cancelar']);
  });
});
