/*
 * Checks the evolution report from its filter dialog to its charts and ranking. In the dialog the
 * order is fixed: the months come first, then a list is loaded for the chosen grouping, and only
 * then can the filter be applied. The tests in the browser cover this path, its warnings, and what
 * happens to the lists when the months change. The last test leaves the page out and asks the
 * server directly, to hold the monthly figures against those of the ranking.
 */
import dayjs from 'dayjs';
import type { EvolutionPoint, EvolutionSeries } from '../../src/interfaces/dashboard/evolution-report.ts';
import type { RankingAnswer } from '../../src/interfaces/dashboard/ranking.ts';
import { Api } from '../support/api.ts';
import { chooseMonth } from '../support/calendar.ts';
import { tick } from '../support/pickers.ts';
import { openReport } from '../support/reports.ts';
import { type App, expect, onDesktopAndPhone, test } from '../support/test.ts';

/**
 * The order matters: the comparison has to show its columns in just this order.
 */
const STORES = ['Jardim Paulista - São Paulo', 'Boa Vista - São Paulo', 'Vila Mariana - São Paulo'];
const REPORT = 'Relatório de evolução';
const ANOTHER = 'Lapa - São Paulo';

/**
 * A day that the earlier month lacks becomes its last day: one month before 31 March is the end of
 * February, so no month is skipped.
 */
const monthsAgo = (count: number) => dayjs().subtract(count, 'months').format('YYYY-MM');
const button = (app: App, name: string | RegExp) => app.dialog.getByRole('button', { name });
/** The figures of a chart, as a screen reader finds them. */
const figures = (app: App, name: string) => app.top.getByRole('table', { name }).getByRole('row');
/**
 * Gives the percentages of each row from left to right as numbers, '87,5%' as 87.5. A row without
 * any makes it throw, so it must not run before the figures are there, or else be retried.
 */
const percents = async (app: App) =>
  (await app.top.locator('ranking-table tbody tr').allInnerTexts()).map((row) =>
    row.match(/[\d,]+%/g)!.map((text) => Number(text.slice(0, -1).replace(',', '.'))),
  );

/**
 * The start has to come first, as the field for the end is locked until there is one.
 */
async function choosePeriod(app: App, start: string, end: string): Promise<void> {
  await button(app, 'Data de início').click();
  await chooseMonth(app, start);
  await button(app, 'Data de término').click();
  await chooseMonth(app, end);
}

async function choose(app: App, select: string, option: string): Promise<void> {
  await app.dialog
    .locator('ion-select')
    .filter({ has: app.page.getByRole('button', { name: select }) })
    .click();
  await app.page.getByRole('radio', { name: option }).click();
  await app.page.getByRole('button', { name: 'Ok' }).click();
  // The button of a select carries its value in its name, as in 'Indicador, Qualidade'. Waiting
  // for it makes sure that the choice has arrived before the next step.
  await expect(button(app, `${select}, ${option}`)).toBeVisible();
}

onDesktopAndPhone(() => {
  test('three stores are compared over some months, all are ranked, and then people by another indicator', async ({
    app,
    isMobile,
  }) => {
    await openReport(app, REPORT, isMobile);
    await expect(button(app, 'Aplicar filtros')).toBeDisabled();
    await choosePeriod(app, monthsAgo(5), monthsAgo(1));
    await button(app, 'Carregar as lojas').click();
    await button(app, 'Selecione as lojas').click();
    const store = (name: string) => app.dialog.getByRole('checkbox', { name, exact: true });
    await expect(store(STORES[0])).toBeVisible();
    // At most three can be compared, so there is no box to tick them all.
    await expect(store('Selecionar todas')).toHaveCount(0);
    for (const name of [STORES[0], STORES[1], ANOTHER]) await store(name).check();
    // With three ticked the remaining stores are locked. Unticking one frees them, and the next
    // third store locks them again.
    await expect(store(STORES[2])).toBeDisabled();
    await store(ANOTHER).uncheck();
    await store(STORES[2]).check();
    await expect(store(ANOTHER)).toBeDisabled();
    await app.checkAccess();
    await tick(app);
    await expect(button(app, 'Selecione as lojas (3)')).toBeVisible();
    await button(app, 'Selecione as lojas (3)').click();
    await store(ANOTHER).waitFor();
    await store(STORES[0]).uncheck();
    // The browser's way back closes the list without taking over the unticking, so three stores
    // remain.
    await app.page.goBack();
    await expect(button(app, 'Selecione as lojas (3)')).toBeVisible();
    await app.checkAccess();
    await button(app, 'Aplicar filtros').click();

    await app.see('EvolutionPage');
    // Five months, from five ago to the last one, and the row of headings make six rows.
    await expect(figures(app, 'Média geral')).toHaveCount(6);
    await expect(figures(app, 'Comparação').first().getByRole('columnheader')).toHaveText(STORES);
    await expect(figures(app, 'Comparação')).toHaveCount(6);

    const rows = app.top.locator('ranking-table tbody tr');
    await expect(rows).toHaveCount(20);
    // The columns are arranged differently on a phone: the evolution is the first percentage there
    // and the fourth on the desktop, the average the third and the second.
    const evolutionAt = isMobile ? 0 : 3;
    const sizes = (await percents(app)).map((row) => row[evolutionAt]);
    // toSorted returns a copy, so the rows as shown are compared with the same figures from
    // highest to lowest.
    expect(sizes).toEqual(sizes.toSorted((one, other) => other - one));
    await app.top.getByRole('button', { name: 'Média', exact: true }).click();
    // All rows have to arrive for it.
    await expect(async () => {
      const averages = (await percents(app)).map((row) => row[isMobile ? 2 : 1]);
      expect(averages).toEqual(averages.toSorted((one, other) => other - one));
    }).toPass();
    await app.top.getByRole('button', { name: 'Ver mais' }).click();
    await expect(rows).toHaveCount(40);

    await app.top.getByRole('button', { name: 'Filtrar' }).click();
    await expect(button(app, 'Selecione as lojas (3)')).toBeVisible();
    await choose(app, 'Indicador', 'Qualidade');
    await choose(app, 'Agrupar por', 'Aprovador');
    await button(app, 'Carregar os aprovadores').click();
    await button(app, 'Selecione os aprovadores').click();
    await tick(app, 'Marcos Teixeira');
    await button(app, 'Aplicar filtros').click();
    await app.seeNoDialog();
    await expect(figures(app, 'Comparação').first().getByRole('columnheader')).toHaveText([
      'Marcos Teixeira',
    ]);
    await expect(app.top.locator('ranking-table')).toContainText('Marcos Teixeira');
    await expect(app.top.getByText('Qualidade')).toBeVisible();
  });
});

test('without figures the report says so and asks for another filter', async ({ app, server }) => {
  server.next('POST /indicatorsStores/evolution', { body: { data: [] } });
  await openReport(app, REPORT);
  // Start and end may be the same month.
  await choosePeriod(app, monthsAgo(2), monthsAgo(2));
  await button(app, 'Carregar as lojas').click();
  await button(app, 'Selecione as lojas').click();
  await tick(app, STORES[0]);
  await button(app, 'Aplicar filtros').click();
  await app.notice.acknowledge('Não há dados para este filtro');
  await button(app, 'Voltar').click();
  await app.seeNoDialog();
  await expect(app.top.getByRole('heading', { name: 'Não há dados para este filtro' })).toBeVisible();

  await app.top.getByRole('button', { name: 'Filtrar' }).click();
  // The empty answer was used up by the first try, so the same filter now brings real figures.
  await button(app, 'Aplicar filtros').click();
  // The chart names a month by its first day. The row at index 1 is the first below the headings.
  const day = dayjs(`${monthsAgo(2)}-01`).format('DD/MM/YY');
  await expect(figures(app, 'Média geral').nth(1)).toContainText(day);
});

test('the dialog warns of what is missing, and closes when a list fails', async ({ app, server }) => {
  await openReport(app, REPORT);
  // The locked field says why it is.
  await button(app, 'Data de término').click({ force: true });
  await app.notice.acknowledge('Escolha primeiro a data de início');
  await choosePeriod(app, monthsAgo(2), monthsAgo(1));
  await button(app, 'Aplicar filtros').click();
  await app.notice.acknowledge('Escolha pelo menos um item da lista');

  // An empty list only brings a notice and leaves the dialog open. The 500 further down closes it
  // and leads back to the home page.
  server.next('GET /indicatorsStores/evolution/filters/store', { body: { data: [] } });
  await button(app, 'Carregar as lojas').click();
  await app.notice.acknowledge('Nenhuma loja encontrada');
  await button(app, 'Limpar filtros').click();
  await app.notice.answer('Limpar');
  await expect(button(app, 'Aplicar filtros')).toBeDisabled();
  // Clearing takes the months away, and without them no list can be loaded.
  await expect(button(app, 'Carregar as lojas')).toHaveCount(0);

  await choosePeriod(app, monthsAgo(2), monthsAgo(1));
  await choose(app, 'Agrupar por', 'Categoria');
  server.next('GET /indicatorsStores/evolution/filters/category', { status: 500 });
  await button(app, 'Carregar as categorias').click();
  // Any text will do; what counts is that the dialog closes afterwards.
  await app.notice.acknowledge(/./);
  await app.seeNoDialog();
  await app.see('HomePage');
});

test('other months take every list away, and bring the one that was asked for', async ({
  app,
  page,
  server,
}) => {
  await openReport(app, REPORT);
  await choosePeriod(app, monthsAgo(3), monthsAgo(1));
  server.next('GET /indicatorsStores/evolution/filters/store', { body: { data: [] } });
  await button(app, 'Carregar as lojas').click();
  await app.notice.acknowledge('Nenhuma loja encontrada');
  await choosePeriod(app, monthsAgo(2), monthsAgo(1));
  // Nobody pressed 'Carregar' again: the list that had been asked for is fetched anew for the
  // other months.
  await expect(button(app, 'Selecione as lojas')).toBeVisible();

  // The answer for the former months comes last.
  await choose(app, 'Agrupar por', 'Categoria');
  const categories = '**/evolution/filters/category?*';
  // Lets the test decide when the first answer arrives. Only one request is held, so the one for
  // the new months goes through to the server and is answered first.
  const held = Promise.withResolvers<void>();
  await page.route(categories, (route) => held.promise.then(() => route.fulfill({ json: { data: [] } })), {
    times: 1,
  });
  await button(app, 'Carregar as categorias').click();
  await choosePeriod(app, monthsAgo(3), monthsAgo(1));
  await expect(button(app, 'Selecione as categorias')).toBeVisible();
  // Waits from before the release, and then for the whole body, so that the late answer has
  // reached the page. Being empty, it would take the categories away if it were still accepted.
  const late = page.waitForResponse(categories);
  held.resolve();
  await (await late).finished();
  await expect(button(app, 'Selecione as categorias')).toBeVisible();
  await choose(app, 'Agrupar por', 'Loja');
  // The stores loaded earlier are gone as well: a change of months drops the lists of the other
  // groupings too.
  await expect(button(app, 'Carregar as lojas')).toBeVisible();
});

test('each month has the figures that the ranking gives for its days', async ({ server }) => {
  const [{ stores, people }] = server.world.networks;
  const office = await Api.signIn(server, 'admin');
  const months = [4, 3, 2].map(monthsAgo);
  const period = { startDate: months[0], endDate: months[2] };
  // The third item narrows the ranking to the same store or person that the comparison is asked
  // for.
  for (const [grouping, id, asked] of [
    ['store', stores[0].id, { profile: 'store', stores: [stores[0].id] }],
    ['supervisor', people[1].id, { profile: 'supervisor', responsibles: [people[1].id] }],
  ] as const) {
    // Pairs each indicator with the field of the ranking's totals that has to give the same
    // figure.
    for (const [indicator, average] of [
      ['done', 'doneAcc'],
      ['onTime', 'taskDoneOntimeAcc'],
      ['quality', 'qualityAcc'],
    ] as const) {
      const filter = { indicator, grouping, ids: [id], ...period };
      const evolution = <Answer>(name: string) =>
        office.data<Answer>('POST', `/indicatorsStores/evolution${name}`, filter);
      // The ids are sent here too, yet the overall line has to equal the ranking of everyone; only
      // the comparison follows them.
      const overall = await evolution<EvolutionPoint[]>('');
      const [compared] = await evolution<EvolutionSeries[]>('/comparison');
      for (const [at, month] of months.entries()) {
        // The ranking takes days instead of months, so each month is spelled out from its first to
        // its last day, whatever its length.
        const days = { start: `${month}-01`, end: dayjs(month).endOf('month').format('YYYY-MM-DD') };
        const ranked = async (question: object) =>
          (await office.answer<RankingAnswer>('POST', '/indicatorsStores/ranking', question)).acc[average];
        expect(overall[at]).toEqual({ date: month, ratio: await ranked({ profile: grouping, ...days }) });
        // Compared without any tolerance, so both routes have to calculate and round in the same
        // way.
        expect(compared.data[at].ratio).toBe(await ranked({ ...asked, ...days }));
      }
    }
  }
});
