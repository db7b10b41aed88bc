/*
 * Checks the cards of the indicators page: their figures, their explanations, their errors, and
 * above all which answer they show when several are under way. Most expectations come from
 * counting requests on the local server or from holding answers back in the browser and letting
 * them go late. `openIndicators` makes the first load and `applyFilter` makes the page ask again,
 * so tests that depend on the order of answers set up their holds around these two calls.
 */
import type { Locator, Route } from '@playwright/test';
import type { IndicatorsSummary } from '../../src/interfaces/dashboard/indicators-summary.ts';
import { Api } from '../support/api.ts';
import { hold, requestsTo } from '../support/requests.ts';
import { ANIMATED, type App, expect, onDesktopAndPhone, PHONE, test } from '../support/test.ts';

const SUMMARY = 'POST /indicatorsStores/resume';
const REASONS = 'POST /indicatorsStores/reason';
const SPACES = 'POST /indicatorsStores/spaces';

/**
 * Has no value in three forms: zeros, empty objects and a null. The last test expects them to read
 * as "Nenhum dado" and "-%", never as NaN or null.
 */
const NO_FIGURES = {
  resume: { done: 0, notDone: 0, notApply: 0, percentDone: 0, percentNotDone: 0, percentNotApply: 0 },
  progress: {},
  evaluation: {},
  return: {},
  rework: { percent: 0 },
  quality: { value: null },
  stars: {},
  execution: {},
};

/**
 * Cards are told apart by their heading. A string matches part of it; headings that carry a count,
 * such as "Retrabalho e reprovação (4/4)", are matched by their beginning.
 */
const card = (app: App, heading: string | RegExp): Locator =>
  app.top.locator('pm-chart-card', { has: app.page.getByRole('heading', { name: heading }) });

async function openIndicators(app: App): Promise<void> {
  await app.open('diretor');
  await app.goTo('DashReportPage');
}

/** All figures are then asked for anew, also where the filter is the same. */
async function applyFilter(app: App): Promise<void> {
  // Two buttons have this name: the one on the page opens the dialog, and the one inside it
  // applies and closes.
  await app.top.getByRole('button', { name: 'Aplicar filtros' }).click();
  await app.dialog.getByRole('button', { name: 'Aplicar filtros' }).click();
  await app.seeNoDialog();
}

test.use(ANIMATED);

test('a director reads how the stores do, has an indicator explained, and compares spaces and categories', async ({
  app,
  server,
}) => {
  await openIndicators(app);
  await app.see('DashReportPage');
  // The expected figures are asked of the server by a second session, so the test holds no numbers
  // that would have to follow the sample data.
  const office = await Api.signIn(server, 'admin');
  const { resume, quality } = await office.data<IndicatorsSummary>('POST', '/indicatorsStores/resume', {});
  await expect(card(app, 'Resumo das lojas')).toContainText(`${resume.done} Feito`);
  const qualityCard = card(app, 'Qualidade');
  // Written the Brazilian way, so 87.5 is looked for as "87,5%".
  await expect(qualityCard).toContainText(`${quality.value.toLocaleString('pt-br')}%`);

  await qualityCard.getByRole('button').click();
  await expect(app.dialog).toContainText('tarefas feitas e aprovadas');
  await app.page.keyboard.press('Escape');
  await app.seeNoDialog();

  const rows = app.top.locator('pm-space-tab').getByRole('row');
  const spaces = await rows.nth(1).innerText();
  await app.top.getByRole('button', { name: 'Categorias' }).click();
  // The kept text came from `innerText`, so the comparison has to read it the same way. Plain text
  // content may differ in white space alone, and the check would then pass with nothing changed.
  await expect(rows.nth(1)).not.toHaveText(spaces, { useInnerText: true });
  await expect(rows.nth(1)).toContainText('Aprovadas: ');
  // The next test counts two such requests for each filter without opening the categories. Two
  // here means that the switch asked for nothing more.
  expect(requestsTo(server, SPACES)).toHaveLength(2);
});

test('the views load once for a filter, however late the summary of the one before is', async ({
  app,
  page,
  server,
}) => {
  // Holds the summary of the first load alone; the one asked for by `applyFilter` goes through and
  // fills the cards.
  const { letGo } = await hold(page, '**/indicatorsStores/resume', { times: 1 });
  await openIndicators(app);
  await applyFilter(app);
  await expect(card(app, 'Resumo das lojas')).toContainText('Feito');
  // Two loads with two requests each.
  await expect.poll(() => requestsTo(server, SPACES).length).toBe(4);
  // Listened for before the answer is let go, or it could pass unnoticed. `finished` then waits
  // for its body, so the last count is taken after the page could have reacted to it.
  const late = page.waitForResponse('**/indicatorsStores/resume');
  letGo();
  await (await late).finished();
  await app.see('DashReportPage');
  expect(requestsTo(server, SPACES)).toHaveLength(4);
});

onDesktopAndPhone(() => {
  test('no late answer shows its figures under the next filter', async ({ app, page, isMobile }) => {
    const old = { name: 'Motivo antigo', percent: 100, subtotalTask: 7 };
    await openIndicators(app);
    await expect(card(app, 'Resumo das lojas')).toContainText('Feito');
    const held: Route[] = [];
    // Set up after the first load has shown figures. It keeps the three reason requests of the
    // next filter without answering, and lets those of the filter after it through.
    await page.route('**/indicatorsStores/reason', (route) =>
      held.length < 3 ? void held.push(route) : route.continue(),
    );
    await applyFilter(app);
    await expect.poll(() => held.length).toBe(3);

    await applyFilter(app);
    if (isMobile) await app.chooseTab('Motivos');
    // The count tells the answers apart: the current filter gives a heading with "(3", while the
    // held answers carry a total of 1.
    const rework = card(app, /^Retrabalho e reprovação \(3/);
    await expect(rework).toBeVisible();
    for (const route of held) {
      await route.fulfill({ json: { data: [old], meta: { total: 1 }, percent: '99.00' } });
    }
    // By the end of the check the old reason would be on screen.
    await app.checkAccess();
    await expect(rework).toBeVisible();
    await expect(app.top).not.toContainText(old.name);
  });
});

test.describe('on a phone', () => {
  test.use(PHONE);

  test('all reasons of one kind fill the screen, and back leads to the first of each', async ({
    app,
    server,
  }) => {
    // The tags in the name have to appear as plain characters, and 130 tasks have to be cut to
    // "99+". Both are checked on the first bar.
    const reason = { name: 'Foto <b>escura</b>', percent: 60, subtotalTask: 130 };
    const reasons = [reason, { ...reason, percent: 30 }, { ...reason, percent: 10 }, reason];
    await openIndicators(app);
    await app.chooseTab('Motivos');
    const cards = app.top.locator('pm-reason-card');
    await expect(cards.locator('li')).toHaveCount(9);
    const compared = card(app, 'Resumo');
    await expect(compared).toContainText(/% Retrabalho/);

    // Queued after the first load is on screen, so that it answers the request made by "Ver tudo"
    // and not one of the first three.
    server.next(REASONS, { body: { data: reasons, meta: { total: 4 }, percent: '12.50' } });
    await card(app, /^Retrabalho/)
      .getByRole('button', { name: 'Ver tudo' })
      .click();
    // Looked up anew at each use: one card while a single kind fills the screen, three again after
    // going back.
    const bars = cards.filter({ visible: true });
    await expect(bars).toHaveCount(1);
    await expect(bars.getByRole('heading')).toHaveText('Retrabalho e reprovação (4/4)');
    await expect(bars.getByRole('listitem').first()).toContainText('1. Foto <b>escura</b> 99+');
    await expect(compared).toBeHidden();
    await app.checkAccess();

    await app.top.getByRole('button', { name: 'Voltar' }).click();
    await expect(bars).toHaveCount(3);
    await expect(compared).toBeVisible();
    await expect(cards.locator('li')).toHaveCount(9);
  });
});

test.describe('without figures', () => {
  test.use({ expectedErrors: [/500/] });

  test('a summary that fails can be asked for again, while the others show theirs', async ({
    app,
    server,
  }) => {
    server.next(SUMMARY, { status: 500 });
    // One of the three reason requests fails, and which one is not fixed. The test therefore
    // counts the cards that have "Ver tudo": 2 before the retry and 3 after it.
    server.next(REASONS, { status: 500 });
    await openIndicators(app);
    const summary = app.top.locator('pm-summary-tab');
    // The text has to begin with the error, so no card may stand before it in the tab.
    await expect(summary).toHaveText(/^\s*Algo deu errado/);
    const reasons = app.top.locator('pm-reason-card');
    await expect(reasons.getByRole('button', { name: 'Ver tudo' })).toHaveCount(2);
    await reasons.getByRole('button', { name: 'Tentar novamente' }).click();
    await expect(reasons.getByRole('button', { name: 'Ver tudo' })).toHaveCount(3);

    server.next(SUMMARY, { body: { data: NO_FIGURES } });
    await summary.getByRole('button', { name: 'Tentar novamente' }).click();
    await expect(card(app, 'Resumo das lojas')).toContainText('Nenhum dado');
    await expect(card(app, 'Qualidade')).toContainText('-%');
    await expect(summary).not.toContainText(/NaN|undefined|null/);
  });
});
