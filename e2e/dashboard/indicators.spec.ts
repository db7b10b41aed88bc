/*
 * Follows head office and a store through the indicators page and the ranking, from filters and
 * export to search, paging and the way back. What is on screen is compared with an earlier reading
 * of the same screen, with the exported sheet, or with the last request the server received.
 * Failures are queued just before the tap that is to meet them. The phone tests cover what differs
 * there: rows that come by scrolling, a search box that folds, and a hint that is shown once.
 */
import type { RankingAnswer } from '../../src/interfaces/dashboard/ranking.ts';
import { Api } from '../support/api.ts';
import { fetchSheet } from '../support/spreadsheets.ts';
import { type App, expect, PHONE, test } from '../support/test.ts';

const RANKING = 'POST /indicatorsStores/ranking';

async function openIndicators(app: App, login: string): Promise<void> {
  await app.open(login);
  await app.goTo('DashReportPage');
  await app.see('DashReportPage');
}

test('head office filters the indicators and exports what they show', async ({ app, page, server }) => {
  const { top, dialog } = app;
  const press = (name: string) => dialog.getByRole('button', { name, exact: true }).click();
  const openFilters = () => top.getByRole('button', { name: 'Aplicar filtros' }).click();
  const title = top.getByRole('heading', { level: 1 });
  const summary = top.locator('pm-resume-card');
  await openIndicators(app, 'admin');
  // Before any filter is applied the title has a part after the bar. It is gone once a period has
  // taken the place of the first choice.
  await expect(title).toHaveText(/^Indicadores e ranking \| .+/);
  await expect(summary).toContainText('Feito');
  // Kept to prove further down that the new filter brought other figures.
  const figures = await summary.innerText();
  // A round button says what it does only under the pointer.
  await expect(top.locator('tooltip-button:visible')).toHaveCount(0);

  // What is left without being applied changes nothing.
  await openFilters();
  await press('Limpar filtros');
  await press('Fechar');
  await app.seeNoDialog();
  await expect(title).toContainText('|');

  // The locked field says why it is, until it no longer is.
  await openFilters();
  // The click is forced because Playwright would otherwise wait for a locked button to become
  // enabled, and the reason is shown just when it is tapped in that state.
  await dialog.getByRole('button', { name: 'Período', exact: true }).click({ force: true });
  await expect(dialog.getByRole('alert')).toContainText('Escolha um manual ou um período');
  await press('Limpar filtros');
  await expect(dialog.getByRole('alert')).toHaveCount(0);
  await press('Período');
  await press('Semestre');
  await press('Aplicar filtros');
  await expect(dialog.locator('pm-selected-filter')).toHaveCount(1);
  await press('Aplicar filtros');
  await expect(title).toHaveText('Indicadores e ranking');
  await expect(summary).toContainText('Feito');
  // Polled, since the old figures contain "Feito" too and the check before this one may pass
  // before the new ones arrive.
  await expect.poll(() => summary.innerText()).not.toBe(figures);

  const exportFigures = () => top.getByRole('button', { name: 'Exportar indicadores' }).click();
  // The wait for the request is set up before the click, as the array is evaluated in order; the
  // other way round a quick download could be missed.
  const [sheet] = await Promise.all([page.waitForRequest(/\.xlsx/), exportFigures()]);
  // Takes the number in front of the word and leaves the word out: "12 Feito" gives "12". It is a
  // string, so it is looked for as one among the cells of the sheet.
  const [done] = /\d+(?=\s+Feito)/.exec(await summary.innerText())!;
  expect((await fetchSheet(sheet.url())).flat()).toContain(done);

  // The server is still at it, and sends a link.
  server.next('POST /indicatorsStores/exportXlsxNew', { body: {} });
  await exportFigures();
  await expect(dialog).toContainText('e-mail');
});

test('head office sorts and searches the ranking', async ({ app, page, server }) => {
  const { top } = app;
  const press = (name: string) => top.getByRole('button', { name, exact: true }).click();
  // The summary row is left out, so that the rows counted are stores alone, 20 to a page.
  const rows = top.locator('pm-ranking-tab tbody tr:not(.summary)');
  await openIndicators(app, 'admin');
  await app.chooseTab('Ranking');
  await expect(rows).toHaveCount(20);
  await app.checkAccess();
  const best = await rows.first().innerText();
  await press('Qualidade');
  await expect(rows.first()).not.toHaveText(best);
  await press('Qualidade');
  // The second tap on the column turned the order round, and the request has to keep that order
  // while it asks for page 2. With 20 rows to a page, the first one there is the 21st.
  await press('2');
  await expect(rows.first()).toContainText('21°');
  expect(server.received.findLast(({ endpoint }) => endpoint === RANKING)!.body).toMatchObject({
    manuals: [expect.any(Number)],
    sort: '-quality',
    page: 2,
  });

  await top.getByRole('textbox').fill('jardim paulista');
  await page.keyboard.press('Enter');
  await expect(rows.first()).toContainText(/^\s*Jardim Paulista/);
  for (const row of await rows.allInnerTexts()) expect(row).toContain('Jardim Paulista');

  // The box goes with the ranking, and comes back with what the ranking is still narrowed by.
  await app.chooseTab('Resumo');
  await expect(top.getByRole('textbox')).toHaveCount(0);
  await app.chooseTab('Ranking');
  await expect(top.getByRole('textbox')).toHaveValue('jardim paulista');

  // Dropping the search asks for the ranking again. When that fails, a button to try again is
  // offered on the page, and using it brings the full 20 rows.
  server.next(RANKING, { status: 500 });
  await press('Cancelar');
  await press('Tentar novamente');
  await expect(rows).toHaveCount(20);
  // Turning a page that cannot be loaded is handled differently: a notice is shown and the rows of
  // page 1 stay.
  server.next(RANKING, { status: 500 });
  await press('3');
  await app.notice.acknowledge('Ops!');
  await expect(rows.first()).toContainText(/^1°/);
});

test.describe('on a phone', () => {
  test.use(PHONE);

  test('a store reads its own indicators', async ({ app }) => {
    const { top } = app;
    const back = () => top.getByRole('button', { name: 'Voltar' }).click();
    await openIndicators(app, 'loja');
    await top.getByRole('button', { name: 'Aplicar filtros' }).click();
    // Waited for first, so that the absence of "Perfil" is checked on a dialog that is already
    // open.
    await expect(app.dialog.getByRole('button', { name: 'Período', exact: true })).toBeVisible();
    await expect(app.dialog.getByRole('button', { name: 'Perfil' })).toHaveCount(0);
    await app.dialog.getByRole('button', { name: 'Voltar' }).click();
    await app.seeNoDialog();

    await app.chooseTab('Ranking');
    const rows = top.locator('pm-ranking-tab tbody tr:not(.summary)');
    await expect(rows.filter({ hasText: 'Sua posição' })).toHaveCount(1);
    // There are no page buttons to tap here: reaching the last row loads the next 20, of which the
    // 21st is the first.
    await rows.last().scrollIntoViewIfNeeded();
    await expect(rows.filter({ hasText: '21°' })).toBeAttached();

    await app.chooseTab('Motivos');
    await top.locator('pm-reason-card').getByRole('button').first().click();
    await expect(top.getByRole('heading', { level: 1 })).toHaveText('Voltar');
    // The first step back closes the full list of reasons, and the second leaves the page. Both
    // use the same button, so the title is checked in between.
    await back();
    await expect(top.getByRole('heading', { level: 1 })).toHaveText('Indicadores e ranking');
    await back();
    await app.see('HomeStorePage');
  });

  test('a store finds itself among the results of the manuals, and reads once how to see more', async ({
    app,
    page,
    server,
  }) => {
    const api = await Api.signIn(server, 'loja');
    // A store from the third page of the ranking is taken, so that it is unlikely to be in view
    // before "Sua loja" is tapped.
    const { data } = await api.answer<RankingAnswer>('POST', '/indicatorsStores/ranking', { page: 3 });
    const store = server.world.networks[0].stores.find(({ name }) => name === data[0].name)!;
    // The part of the address before the @ serves as the login.
    await app.open(store.responsible.email.split('@')[0]);
    await app.goTo('ManualResultRankingPage');
    await expect(app.dialog).toContainText('Gire o celular');
    await app.checkAccess();
    await app.dialog.getByRole('button', { name: 'Fechar' }).last().click();
    await app.seeNoDialog();
    await app.top.getByRole('button', { name: 'Sua loja' }).click();
    // Being attached or visible is not enough here: the row must have been scrolled to.
    await expect(app.top.locator('tr', { hasText: store.name })).toBeInViewport();

    // Matches while the box is folded, and finds nothing once it is open. Closing therefore needs
    // a locator of its own.
    const toggle = app.top.getByRole('button', { name: 'Buscar', expanded: false });
    const box = app.top.getByRole('textbox');
    await toggle.click();
    await box.fill(store.name);
    await box.press('Enter');
    await expect(app.top.locator('tbody tr:not(.summary)')).toHaveCount(1);
    await app.top.getByRole('button', { name: 'Buscar', expanded: true }).click();
    await expect(box).toHaveCount(0);
    await toggle.click();
    // Folding the box away hides the text without dropping the search.
    await expect(box).toHaveValue(store.name);

    await app.top.getByRole('button', { name: 'Voltar' }).click();
    await expect(page).toHaveURL(/NewHomeStorePage$/);

    await app.goTo('ManualResultRankingPage');
    // The page has to be there before the dialog is ruled out, or the check would pass while the
    // hint could still come.
    await app.see('ManualResultRankingPage');
    await app.seeNoDialog();
  });
});
