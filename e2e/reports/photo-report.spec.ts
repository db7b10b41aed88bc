/*
 * Follows a photo report from the filled-in form to the finished PDF, and back from a download
 * link to the form. The tests read the expected names and ids from the local server's data, work
 * the page as a user would, and then compare the request bodies, the mails and the text of the
 * PDF. The first test is one long path whose later checks depend on the choices made earlier. The
 * others cover the phone's dialogs, expired links with and without a session, and links that lead
 * nowhere.
 */
import { readFileSync } from 'node:fs';
import { manualsOf } from '../../server/company/manuals/manuals.ts';
import { downloadHistoryOf } from '../../server/company/reports/download-history.ts';
import { feedbackOf } from '../../server/company/reports/reports.ts';
import type { LocalServer } from '../../server/server.ts';
import { pdfText } from '../support/pdf.ts';
import { filterRow as row } from '../support/pickers.ts';
import { bodiesTo } from '../support/requests.ts';
import { expect, onDesktopAndPhone, PHONE, test } from '../support/test.ts';

const GENERATE = 'POST /reports/photos';

/** A manual that the first two stores have finished, and those. */
function finished({ world }: LocalServer) {
  const [network] = world.networks;
  const stores = network.stores.slice(0, 2);
  // A store without an execution yields undefined and so counts as not finished. Both stores must
  // have status 'AP' for the same manual, so that each has its place in the report.
  const manual = manualsOf(network)
    .publishedFor(null)
    .find(({ executions }) => stores.every(({ id }) => executions.get(id)?.status === 'AP'))!;
  // The remaining stores are returned as well, to check that their names stay out of the PDF.
  return { manual, stores, others: network.stores.slice(2) };
}

test('a report is asked for on one page, judged, and downloaded by its e-mailed link without a session', async ({
  app,
  server,
  openWindow,
}) => {
  const { manual, stores, others } = finished(server);
  const [space] = manual.outline.spaces;
  const mails: string[] = [];
  // Replaces the way the world passes on its mails, so that they are collected here and the link
  // can be read from one.
  Object.assign(server.world, { tell: (mail: string) => mails.push(mail) });
  // With no processing time the report is ready at once, and the mail need not be waited for long.
  downloadHistoryOf(server.world.networks[0]).pace.processing = 0;
  const { top, dialog, notice } = app;
  const save = async () => {
    await dialog.getByRole('button', { name: 'Salvar' }).click();
    await app.seeNoDialog();
  };
  await app.open('admin');
  await app.goTo('PhotosReportDesktopPage');
  // The word boundary keeps 'Loja' from matching 'Lojas', which is a choice of its own on this
  // page. The profile stays locked until a manual is chosen.
  await expect(row(top, 'Loja\\b')).toBeDisabled();

  await top.getByRole('button', { name: 'Selecionar manual' }).click();
  await row(dialog, manual.settings.name).click();
  await row(top, 'Lojas').click();
  await app.checkAccess();
  await save();
  const generate = top.getByRole('button', { name: 'Gerar relatório' });
  await row(top, 'Loja\\b').click();
  await row(dialog, stores[0].responsible.userName).click();
  // A report of this type has no use for single stores.
  await row(top, 'Perfil').click();
  await save();
  // The store ticked a moment ago has not been carried over to this type, so the field is still
  // marked as required and no report can be asked for.
  await expect(top).toContainText('Perfil*');
  await expect(generate).toBeDisabled();
  await row(top, 'Lojas').click();
  await row(top, 'Supervisor').click();
  await dialog.locator('pm-list-item').last().click();
  await save();
  // What is ticked for another profile counts as the panel of spaces takes the place of its own.
  await row(top, 'Loja\\b').click();
  // These two stores take the place of the supervisor saved just before, since a report has one
  // profile.
  for (const { responsible } of stores) await row(dialog, responsible.userName).click();
  await top.getByRole('button', { name: 'Selecionar espaços' }).click();
  // Cancelling concerns the panel of spaces; the stores ticked before it opened are already part
  // of the choice.
  await dialog.getByRole('button', { name: 'Cancelar' }).click();
  await app.seeNoDialog();
  // A look at what is chosen, or at what could be, changes nothing.
  await row(top, 'Supervisor').click();
  await dialog.locator('pm-list-item').last().click();
  for (const [profile, count] of [
    ['Loja\\b', stores.length],
    ['Supervisor', 0],
  ] as const) {
    await row(top, profile).click();
    // The count is taken once the list is there. For 'Supervisor' the expected number is 0, which
    // an empty panel would meet too.
    await expect(dialog.locator('pm-list-item').last()).toBeVisible();
    await expect(dialog.getByRole('button', { pressed: true })).toHaveCount(count);
    // One more click in the list, then cancelled, so the next round also shows that a dropped
    // change leaves no trace.
    await dialog.locator('pm-list-item').last().click();
    await dialog.getByRole('button', { name: 'Cancelar' }).click();
    await app.seeNoDialog();
  }
  await row(top, 'Perfil').click();
  // The other type would drop the chosen stores, so the page asks first; declining keeps them for
  // the report below.
  await notice.answer('Não, voltar');
  await top.getByRole('button', { name: 'Selecionar espaços' }).click();
  await row(dialog, space.space.category!.name).click();
  await save();
  await top.getByRole('switch', { name: 'Endereço' }).uncheck();
  await app.checkAccess();

  // The refused request must leave the filled-in form as it is, since the second press sends it
  // without anything being chosen again.
  server.next(GENERATE, { status: 401 });
  await generate.click();
  await notice.acknowledge('Não foi possível gerar o relatório');
  await generate.click();
  await app.see('FeedbackPage');

  await app.page.getByText('Quer nos ajudar?').click();
  await dialog.getByRole('button', { name: '4 de 5' }).click();
  await dialog.getByRole('textbox').fill('Gostei');
  await dialog.getByRole('button', { name: 'Enviar opinião' }).click();
  await app.see('ThanksByFeedbackPage');
  // The button '4 de 5' has to arrive as the note 4, together with the comment.
  expect(feedbackOf(server.world)).toMatchObject([{ note: 4, comment: 'Gostei' }]);

  await expect.poll(() => mails).toHaveLength(1);
  // The link is taken as everything from 'http' up to the next white space in the mail.
  const [link] = /http\S+/.exec(mails[0])!;
  // The new window has no session and lands on the sign-in page, yet the link has to work in it.
  const stranger = await openWindow();
  await stranger.see('LoginPage');
  // Opening the link starts the download by itself, so the wait has to be in place beforehand.
  const download = stranger.page.waitForEvent('download');
  await stranger.page.goto(link);
  await stranger.see('DownloadPage');
  const text = pdfText(readFileSync(await (await download).path()));
  // Store, space and responsible user stand on consecutive lines, which ties the three together
  // rather than finding them somewhere in the text.
  for (const { name, responsible } of stores)
    expect(text).toContain(`${name}\n${space.space.name}\n${responsible.userName}`);
  // This looks for parts of the text, so it holds as long as no other store's name is contained in
  // what the report does show.
  for (const { name } of others) expect(text).not.toContain(name);
  // The choice was made by category, so this also relies on no other space of the manual sharing
  // the category of the first.
  for (const one of manual.outline.spaces.slice(1)) expect(text).not.toContain(one.space.name);
  // The switch 'Endereço' was turned off in the form, and here it shows in the finished document.
  expect(text).not.toContain(stores[0].address);
  await stranger.top.getByRole('button', { name: 'Entrar no Pelomar' }).click();
  await stranger.see('LoginPage');
});

test.describe('on a phone', () => {
  test.use(PHONE);

  test('each choice has its dialog, and drops those that depend on it', async ({ app, server }) => {
    const { manual, stores } = finished(server);
    const { top, dialog } = app;
    // The name is anchored at both ends, with an optional asterisk for a required field, so
    // 'Perfil' does not also match a longer label containing it.
    const field = (name: string) => top.getByRole('button', { name: new RegExp(`^${name}\\*?$`) });
    const apply = () => dialog.getByRole('button', { name: 'Aplicar filtros' }).click();
    await app.open('admin');
    await app.goTo('PhotosReportPage');
    await expect(field('Perfil')).toBeDisabled();

    await field('Manual').click();
    await row(dialog, manual.settings.name).click();
    await apply();
    await field('Tipo').click();
    await row(dialog, 'Perfil').click();
    await apply();
    await field('Personalizar').click();
    await dialog.getByRole('switch', { name: 'Endereço' }).uncheck();
    // The switches have no button to apply them; going back is enough to keep the change.
    await dialog.getByRole('button', { name: 'Voltar' }).click();
    await expect(top).toContainText('Relatório de Perfil');
    await expect(top.getByText('+4', { exact: true })).toBeVisible();

    await field('Tipo').click();
    await row(dialog, 'Lojas').click();
    await apply();
    // Changing the type drops the customising made for the old one. The '+4' disappears, and the
    // request below goes out with an empty customize.
    await app.notice.answer('Trocar');
    await expect(top).toContainText('Relatório de Lojas');
    await expect(top.getByText('+4', { exact: true })).toBeHidden();
    await field('Perfil').click();
    await row(dialog, 'Loja').click();
    await row(dialog, stores[0].responsible.userName).click();
    await apply();
    // The first 'Aplicar filtros' leads from the stores back to the profiles, where the count
    // shows; the second closes the dialog.
    await expect(row(dialog, 'Loja \\(1/')).toHaveAttribute('aria-pressed', 'true');
    await apply();
    await app.checkAccess();
    await top.getByRole('button', { name: 'Gerar relatório' }).click();
    await app.see('FeedbackPage');
    // Comparing with a list of one also proves that a single request was sent.
    expect(bodiesTo(server, GENERATE)).toMatchObject([
      { manuals: [manual.id], type: 2, profile: 1, stores: [stores[0].id], customize: {} },
    ]);
    await top.getByRole('button', { name: 'Voltar' }).click();
    // Going back after a report leads to an emptied form, so the same report is not sent again by
    // accident.
    await expect(top.getByRole('button', { name: 'Gerar relatório' })).toBeDisabled();
  });
});

onDesktopAndPhone(() => {
  test('an expired link brings the form back as it was sent', async ({ app, page, server, isMobile }) => {
    const files = await downloadHistoryOf(server.world.networks[0]).all();
    // Some entries may lack a stored request, and without one there would be nothing to fill the
    // form with.
    const { hash, order } = files.find(({ status, order }) => status === 'expired' && order.request)!;
    const { top } = app;
    await app.open('admin');
    await expect(top).toBeVisible();
    await page.goto(`${server.address}/DownloadPage/${hash}`);
    await app.see('DownloadPage');
    await expect(top).toContainText('Este link expirou');
    const menu = page.getByRole('navigation', { name: 'Menu principal' });
    await expect(menu).toBeHidden();
    // The same action is a link on the phone and a button on the desktop.
    await top.getByRole(isMobile ? 'link' : 'button', { name: 'Gerar novo relatório' }).click();
    await expect(page).toHaveURL(new RegExp(`PhotosReportPage/${hash}$`));
    await top.getByRole('button', { name: 'Gerar relatório' }).click();
    await app.see('FeedbackPage');
    // Compared for full equality: the form must neither lose nor add anything on the way from the
    // stored request to the new one.
    expect(bodiesTo(server, GENERATE)).toEqual([order.request]);
    await expect(menu).toBeVisible({ visible: !isMobile });
  });

  test('who follows an expired link without a session, or with one that has ended, comes to the form after the sign-in', async ({
    app,
    page,
    server,
    isMobile,
  }) => {
    const files = await downloadHistoryOf(server.world.networks[0]).all();
    const { hash } = files.find(({ status, order }) => status === 'expired' && order.request)!;
    await page.goto(`${server.address}/DownloadPage/${hash}`);
    await app.top.getByRole(isMobile ? 'link' : 'button', { name: 'Gerar novo relatório' }).click();
    // Used twice, for a visitor without a session and for one whose session has ended. The hash
    // must survive the sign-in, and the enabled button shows that the form was filled from it.
    const signIn = async () => {
      await app.see('LoginPage');
      await page.getByLabel('Seu e-mail').fill('admin@pelomar.example');
      await page.getByLabel('Sua senha').fill('pelomar');
      await page.getByRole('button', { name: 'Entrar' }).click();
      await expect(page).toHaveURL(new RegExp(`PhotosReportPage/${hash}$`));
      await expect(app.top.getByRole('button', { name: 'Gerar relatório' })).toBeEnabled();
    };
    await signIn();
    // The sessions end on the server while the browser still believes it is signed in, so the page
    // learns of it from a refused request.
    server.world.sessions.clear();
    await page.goto(`${server.address}/PhotosReportPage/${hash}`);
    await app.notice.acknowledge('Sua sessão expirou');
    await signIn();
  });

  test('a link that leads to no report says so', async ({ app, page, server }) => {
    await app.open('admin');
    await expect(app.top).toBeVisible();
    // Both forms of address are tried, with and without '#', using an encoded slash and a '..'
    // that could change the path of a request if passed on as they are.
    for (const [link, shown] of [
      ['/DownloadPage/nada%2Fmesmo', 'Não encontramos seu relatório'],
      ['/#/DownloadPage/..', 'Não encontramos seu relatório'],
      ['/PhotosReportPage/nada', 'Manual*'],
      ['/#/PhotosReportPage/..', 'Manual*'],
    ]) {
      await page.goto(server.address + link);
      await app.notice.acknowledge('Não foi possível abrir o relatório');
      await expect(app.top).toContainText(shown);
      await app.checkAccess();
    }
    const asked = server.received.filter(({ path }) => path.startsWith('/report/'));
    // The slash has to reach the server still encoded, so that the whole value stays one segment
    // of the path.
    expect(new Set(asked.map(({ path }) => path))).toContain('/report/event/nada%2Fmesmo');
  });
});
