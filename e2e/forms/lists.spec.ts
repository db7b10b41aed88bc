/*
 * Drives the form lists, the details of a form and its history in a browser, and compares the
 * screen with the objects that the local server holds. A test picks a sample form by its state,
 * acts through the helpers for lists, sheets and the wizard, and reads expected names and counts
 * from that same form. An answer prepared with server.next is meant for a coming request to that
 * endpoint, so it is set right before the action that sends it. The tests within onDesktopAndPhone
 * depend on the layout; the later ones stand outside it.
 */
import { answeredStores, currentSheet } from '../../server/company/forms/form.ts';
import { FormLists } from '../support/form-lists.ts';
import { FormWizard } from '../support/form-wizard.ts';
import { sampleForm } from '../support/forms.ts';
import { SheetPage } from '../support/sheet-page.ts';
import { expect, onDesktopAndPhone, test } from '../support/test.ts';

const FAILED = 'Algo deu errado';
/**
 * The endpoint is written as a pattern with :id, so a prepared answer fits whichever form is
 * exported.
 */
const EXPORT = 'GET /forms/:id/export';

onDesktopAndPhone(() => {
  test('head office lists its forms by status, with the options that each allows', async ({
    app,
    page,
    server,
  }) => {
    const lists = new FormLists(app);
    // Comparing with an array demands the same entries in the same order, so one option too many
    // fails as well as one too few. The sheet is still open afterwards, and the caller has to
    // choose an entry before it opens the next one.
    const expectOptions = async (state: 'begun' | 'outsideWindow' | 'draft', ...entries: string[]) => {
      await lists.showOptions(sampleForm(server, state).name);
      await expect(app.sheet.entries).toHaveText([...entries, 'Cancelar']);
    };
    const followUp = ['Ver Lojas e Resultados', 'Exportar Respostas'];
    await lists.openListing('admin');
    await app.see('FormAdmListingPage');
    await expectOptions('outsideWindow', 'Editar checklist', ...followUp);
    await app.sheet.choose('Cancelar');
    await expectOptions('begun', ...followUp);
    // The request succeeds, but its path is no address of a file. The page has to report a failed
    // export instead of following it.
    server.next(EXPORT, { body: { path: 'javascript:alert(1)' } });
    await app.sheet.choose('Exportar Respostas');
    await app.notice.acknowledge('Não foi possível concuir a exportação');
    // This time the server's answer is left alone and the download of the file breaks off. Both
    // failures have to end in the same notice.
    await page.route(/\.xlsx/, (route) => route.abort());
    await lists.showOptions(sampleForm(server, 'begun').name);
    await app.sheet.choose('Exportar Respostas');
    await app.notice.acknowledge('Não foi possível concuir a exportação');
    await app.seeNoDialog();

    // The empty list has to be ready before the tab is pressed, because the press is what asks for
    // the list.
    server.next('GET /forms', { body: { data: [] } });
    await app.chooseTab('Inativos');
    await expect(app.top).toContainText('Nenhum checklist inativo.');
    await app.chooseTab('Rascunhos');
    await expectOptions('draft', 'Editar checklist');
    // This counts the buttons of all the cards together, so a second button on a draft would show
    // here.
    await expect(lists.cards.locator('button')).toHaveCount(1);
    await app.sheet.choose('Editar checklist');
    // Until the form has been read, the loading notice takes a back press.
    await expect(new FormWizard(app).field('Descrição')).toBeVisible();
    await lists.settle();
    await app.see('FormCreatePage');

    // The wait starts together with the step back, so a quick answer is not missed. It also lets
    // the list's own request pass first; otherwise that request could use up the 401 that is meant
    // for the next tab.
    await Promise.all([page.waitForResponse(/\/api\/forms\?/), page.goBack()]);
    server.next('GET /forms', { status: 401 });
    await app.chooseTab('Inativos');
    await app.notice.acknowledge(FAILED);
    await app.see('HomePage');
  });

  test('head office goes from a group to a store and to what it answered before', async ({
    app,
    server,
    isMobile,
  }) => {
    const form = sampleForm(server, 'begun');
    const [store] = form.stores;
    const group = server.world.networks[0].groups.find(({ name }) => name === 'Lojas piloto')!;
    const lists = new FormLists(app);
    await lists.openListing('admin');
    await lists.openDetails(form.name);
    await app.see('FormAdmDetailsPage');
    // The number of answers comes from the server's form, so the test follows the sample data; the
    // 500 is the number of stores in it.
    await expect(lists.counter('Respondeu')).toContainText(`${answeredStores(form).size} / 500`);
    await expect(lists.progressCards.first()).toContainText(store.commercial.userName);

    // The text matches nothing under the first tab. It has to survive the change to the tab for
    // groups, where it finds one group although the case differs.
    await lists.search('PILOTO');
    await expect(app.top).toContainText('Sem resultados');
    await app.chooseTab('Grupo');
    await expect(app.top).toContainText('1 Resultado do filtro');
    await lists.button(group.name).click();
    await expect(lists.heading).toHaveText(`Lojas piloto (${group.stores.length} lojas)`);
    await lists.settle();
    await app.checkAccess();

    await lists.rows.first().getByRole('button', { name: 'histórico' }).click();
    // The two layouts word the heading differently: the phone names the list of stores, the
    // desktop counts the dates.
    await expect(lists.heading).toHaveText(isMobile ? 'Todas as lojas (histórico)' : 'Históricos (4 datas)');
    await lists.settle();
    await app.see('FormAdmHistoryPage');
    // The lookbehind passes over rows where the word follows "Não ", so the first row left is one
    // that was answered.
    await lists.rows
      .filter({ hasText: /(?<!Não )Respondeu/ })
      .first()
      .getByRole('button')
      .click();
    await expect(app.top).toContainText('já foi respondido');

    // Going back from the sheet reads the history again, and this time it is refused. The page
    // then has to return to the stores of the chosen group, not to an empty history.
    server.next('GET /formStores/:id/history/:storeId', { status: 406, body: {} });
    await lists.button('Voltar').click();
    await app.notice.acknowledge('Checklist não pode ser respondido neste momento!');
    await expect(lists.heading).toHaveText(`Lojas piloto (${group.stores.length} lojas)`);
    await lists.button('Todas as lojas').click();
    await expect(lists.heading).toHaveText('Todas as lojas (500 lojas)');
  });

  test('a store is told the hours of a form that is closed, and opens one that is not', async ({
    app,
    server,
  }) => {
    const [closed, open] = [sampleForm(server, 'outsideWindow'), sampleForm(server, 'untouched')];
    // The markup is set before the store reads its list. Further down the bold text has to be
    // there and the input must be gone, so the description is filtered and not shown as plain
    // text.
    open.description = '<p>Conte <b>tudo</b><input></p>';
    const lists = new FormLists(app);
    // The clock has to be installed before the app is opened, so that the timers of the page run
    // on it and can be moved later on.
    await app.page.clock.install();
    await app.open('loja');
    await app.goTo('FormStoreListingPage');
    await lists.settle();
    await app.see('FormStoreListingPage');
    await expect(lists.card(closed.name).locator('.pm-chip')).toHaveText(['Ativo', 'Indisponível']);
    await expect(lists.card(open.name).locator('.pm-chip')).toHaveText(['Ativo']);
    await expect(lists.card(open.name)).toContainText('Enviado há');
    // The stored day is year-month-day; splitting at the hyphens and reversing the parts gives
    // day/month/year, as the card shows it.
    await expect(lists.card(closed.name)).toContainText(
      `Data de início: ${closed.startDate.split('-').reverse().join('/')}`,
    );
    await lists.button(closed.name).click();
    await app.notice.acknowledge(`de ${closed.startHour} até ${closed.endHour}.`);
    // The page's clock jumps to the moment the form opens, and then runs on for 60,000 ms, one
    // minute, so that timers which are due fire. The second chip has to go without the list being
    // opened again.
    await app.page.clock.setSystemTime(`${closed.startDate}T${closed.startHour}`);
    await app.page.clock.fastForward(60_000);
    await expect(lists.card(closed.name).locator('.pm-chip')).toHaveText(['Ativo']);

    await expect(lists.card(open.name).locator('input')).toHaveCount(0);
    const description = lists.card(open.name).locator('b');
    await description.scrollIntoViewIfNeeded();
    // The click lands on the bold word inside the description and still has to open the form. With
    // force, Playwright skips its check that this very element receives the click.
    await description.click({ force: true });
    await expect(app.top.getByRole('progressbar', { name: 'Respondido' })).toBeVisible();
    // The list is read again on the way back and fails, but the cards from before are still there,
    // so the store stays on the page.
    server.next('GET /formStores', { status: 500 });
    await lists.button('Voltar').click();
    await app.notice.answer('Sair mesmo assim');
    await app.see('FormStoreListingPage');
    await expect(lists.card(open.name)).toBeVisible();

    await lists.button('Voltar').click();
    await app.see('HomeStorePage');
    // Now the list is entered afresh and fails with nothing to show, so a notice and the way home
    // are expected instead.
    server.next('GET /formStores', { status: 500 });
    await app.goTo('FormStoreListingPage');
    await app.notice.acknowledge(FAILED);
    await app.see('HomeStorePage');
  });
});

test('a supervisor begins with their own stores, and answers for one that has not', async ({
  app,
  server,
}) => {
  const form = sampleForm(server, 'begun');
  const [store] = form.stores;
  // Supervisors are compared by reference, which works because the stores of one supervisor share
  // the same user object on the server.
  const own = form.stores.filter(({ supervisor }) => supervisor === store.supervisor);
  const lists = new FormLists(app);
  await lists.openListing('aprovador');
  await expect(lists.cards.first()).toBeVisible();
  await expect(lists.button(/Mais opções|Novo Checklist/)).toHaveCount(0);
  // Half a second of delay makes the details wait for the form, so the heading has to come out
  // right with a slow answer too.
  server.next('GET /forms/:id', { delay: 500 });
  await lists.openDetails(form.name);
  await expect(lists.heading).toHaveText(`${store.supervisor.userName} (${own.length} lojas)`);

  await lists.counter('Não respondeu').click();
  await expect(app.top).toContainText('Não responderam checklist');
  // Those who have not answered are the 500 stores less the ones that have, taken from the
  // server's form.
  await expect(lists.rows).toHaveCount(500 - answeredStores(form).size);
  await lists.search(store.name.toUpperCase());
  await expect(lists.heading).toHaveText('Todas as lojas (1 loja)');
  await app.see('AnswerStatusPage');
  await lists.rows.getByRole('button').click();
  const sheet = new SheetPage(app);
  await expect(sheet.photos('letreiro')).toHaveCount(2);
  await expect(app.top).toContainText(store.name);
  await app.chooseTab('2 perguntas pendentes');
  await sheet.option('looks da semana', 'Sim').click();
  await sheet.option('spots', 'Não').click();
  // The last question is on the second page, so the page has to be turned before the sheet can be
  // sent.
  await sheet.button('Página 2').click();
  await sheet.option('mesa de entrada', 'N/A').click();
  await sheet.send();
  await app.notice.acknowledge('Checklist enviado com sucesso');
  await app.see('HomePage');
  // The sheet is looked up by the store, while its user is the supervisor who answered for it. A
  // string in answeredAt shows that it was sent and not merely saved.
  expect(currentSheet(form, store)).toMatchObject({ answeredAt: expect.any(String), user: store.supervisor });
});

test('a past sheet that was never sent is only read', async ({ app, server }) => {
  const form = sampleForm(server, 'begun');
  const [store] = form.stores;
  const [lists, sheet] = [new FormLists(app), new SheetPage(app)];
  await lists.openListing('aprovador');
  await lists.openDetails(form.name);
  await lists.button(`${store.name} (histórico)`).click();
  await expect(lists.heading).toHaveText('Históricos (4 datas)');
  await lists.rows.filter({ hasText: 'Não respondeu' }).last().getByRole('button').click();
  await expect(app.top).toContainText('não foi enviado');
  await expect(sheet.option('letreiro', 'Sim')).toBeDisabled();
  await expect(lists.button(/Salvar|Enviar|Baixar/)).toHaveCount(0);
  await sheet.button('Voltar').click();
  await expect(lists.heading).toContainText('Históricos');
  // Looking at the sheet and leaving it must write nothing, so no PUT below /formStores may have
  // reached the server.
  expect(server.received.filter(({ endpoint }) => endpoint.startsWith('PUT /formStores'))).toEqual([]);
});

test('a form that is edited twice from its details keeps the first change', async ({ app, server }) => {
  const form = sampleForm(server, 'outsideWindow');
  const [lists, wizard] = [new FormLists(app), new FormWizard(app)];
  // Opens the wizard from the details. It waits for the description, because the fields can be
  // used only after the form has been read.
  const edit = async () => {
    await lists.button('Mais opções').click();
    await app.sheet.choose('Editar checklist');
    await expect(wizard.field('Descrição')).toBeVisible();
    await lists.settle();
  };
  await lists.openListing('admin');
  // The form is the server's own object and its name changes below, so the details are opened
  // while the old name still holds.
  await lists.openDetails(form.name);
  await edit();
  await wizard.field('Nome do checklist').fill('Vitrine de outono');
  await wizard.button('Salvar').click();
  await app.notice.acknowledge('Checklist atualizado com sucesso');
  await wizard.button('Voltar').click();
  await expect(app.top.locator('pm-form-head')).toContainText('Vitrine de outono');
  await edit();
  // Leaving the first step can save the basic data. Had the second visit filled the wizard with
  // what the details page first read, the old name would be written back here.
  await wizard.goTo('Lojas');
  expect(form.name).toBe('Vitrine de outono');
});

test('rows that come for a tab that was left are dropped, and a closed form opens no sheet', async ({
  app,
  page,
  server,
}) => {
  const form = sampleForm(server, 'outsideWindow');
  const lists = new FormLists(app);
  await lists.openListing('admin');
  await lists.openDetails(form.name);
  await lists.counter('Respondeu').click();
  await app.notice.acknowledge('Não há lojas com este status.');

  server.next('GET /forms/:id/users/:role', { delay: 1500 });
  // The listener is set up before the tab is pressed, since the answer belongs to that press and
  // is awaited only after the tab has been left.
  const late = page.waitForResponse(/APROVADOR$/);
  await app.chooseTab('VM');
  await app.chooseTab('Grupo');
  // The late rows must have arrived in full before their absence is checked; otherwise the check
  // would pass simply because they were still on their way.
  await (await late).finished();
  await lists.settle();
  await expect(lists.progressCards.first()).toBeVisible();
  await expect(lists.progressCards.filter({ hasText: form.stores[0].supervisor.userName })).toHaveCount(0);

  await app.chooseTab('Lojas');
  await lists
    .button(/^Abrir as respostas/)
    .first()
    .click();
  await app.notice.acknowledge('Fora do prazo');
  await lists.button('Mais opções').click();
  await expect(app.sheet.entries).toHaveText(['Editar checklist', 'Exportar Respostas', 'Cancelar']);
});

test.describe('the results', () => {
  // The test's own recorder tries to run in the framed page, which the local server allows no script.
  test.use({ expectedErrors: [/^Blocked script execution in .*on-demand/] });

  test('are framed, and whatever is no address of a site reads as maintenance', async ({ app, server }) => {
    const menu = app.page.getByRole('navigation');
    const results = menu.getByRole('button', { name: 'Resultados dos checklists' });
    await app.open('loja');
    await app.see('HomeStorePage');
    // Names match by part and without regard to case, so without exact this would also find the
    // entry for the results.
    await menu.getByRole('button', { name: 'Checklists', exact: true }).click();
    await results.click();
    await expect(app.top.frameLocator('iframe').locator('body')).toContainText(
      sampleForm(server, 'sent').name,
    );

    // A script address, a bare word and a refusal all have to end on the same maintenance text. A
    // 401 brings no notice here, unlike in the lists.
    for (const answer of [
      { body: { data: 'javascript:1' } },
      { body: { data: 'painel' } },
      { status: 401 },
    ]) {
      server.next('GET /forms/dash', answer);
      await results.click();
      await expect(app.top).toContainText('Ops! Estamos em manutenção...');
      await app.see('FormResultsPage');
      await app.top.getByRole('button', { name: 'VOLTAR PARA A HOME' }).click();
      await app.see('HomeStorePage');
      // The group is pressed only if its entry is hidden, so the loop goes on whether or not the
      // menu stayed open.
      if (!(await results.isVisible()))
        await menu.getByRole('button', { name: 'Checklists', exact: true }).click();
    }
  });
});
