/*
 * Takes the reports through their filter dialog: approved photos, the results report and the daily
 * report of a manual. Most tests pick a manual that enough stores have finished, load the stores,
 * groups or approvers that belong to it, and apply the filter. What reaches the server is then
 * read back from the bodies it recorded, and compared with what the page shows or saves. Queued
 * answers are used up by the next matching request, so they are set right before the step that
 * sends it.
 */
import { readFileSync } from 'node:fs';
import type { Locator } from '@playwright/test';
import { downloadHistoryOf } from '../../server/company/reports/download-history.ts';
import { manualsOf } from '../../server/company/manuals/manuals.ts';
import type { LocalServer } from '../../server/server.ts';
import { chooseDays, dayFromToday } from '../support/calendar.ts';
import { FollowUp } from '../support/follow-up.ts';
import { tick } from '../support/pickers.ts';
import { pressAndWait } from '../support/press.ts';
import { bodiesTo } from '../support/requests.ts';
import { openReport } from '../support/reports.ts';
import { type App, expect, onDesktopAndPhone, test } from '../support/test.ts';

const SEND = 'POST /reports/approvedresources/send';
const SPACES = 'POST /reports/approvedresources/spaces';

/**
 * A name given as text matches part of a label and ignores case, so 'Lojas' also finds 'Lojas
 * (16)'. Where the number of choices matters, it is written out.
 */
const button = (app: App, name: string | RegExp) => app.dialog.getByRole('button', { name });
const photos = (app: App) => app.top.locator('pm-photo-tile');
/**
 * Gives every checkbox inside the list, so for a whole space the caller has to narrow it down with
 * first().
 */
const choose = (list: Locator) => list.getByRole('checkbox');

/** The latest manuals of which at least a hundred stores have been approved. */
function finished({ world }: LocalServer) {
  // Each execution belongs to one store, so counting those with 'AP' counts stores; 100 is the
  // smallest number that passes. An iterator has no length, hence the array.
  return manualsOf(world.networks[0])
    .publishedFor(null)
    .filter(
      ({ executions }) =>
        executions
          .values()
          .filter(({ status }) => status === 'AP')
          .toArray().length > 99,
    )
    .map(({ settings }) => settings.name);
}

/**
 * Leaves the page with the photos of the first finished manual in view. The last wait matters,
 * since the tests go on to pick photos by their position.
 */
async function openPhotos(app: App, isMobile = false): Promise<void> {
  const [manual] = finished(app.server);
  await openReport(app, 'Baixar fotos', isMobile);
  await button(app, 'Manuais').click();
  await tick(app, manual);
  await button(app, 'Aplicar filtros').click();
  await expect(photos(app).first()).toBeVisible();
}

onDesktopAndPhone(() => {
  test('from the menu a filter leads to the photos, of which ten are saved and eleven come by e-mail', async ({
    app,
    isMobile,
  }) => {
    const [manual] = finished(app.server);
    await openPhotos(app, isMobile);
    await app.see('ReportPage');
    await expect(app.top.getByRole('heading', { name: manual })).toBeVisible();

    await photos(app).nth(1).getByRole('button').click();
    await button(app, 'Favoritar').click();
    await expect(button(app, 'Remover dos favoritos')).toBeVisible();
    await button(app, 'Fechar').click();
    await app.seeNoDialog();

    for (let index = 0; index < 10; index++) await choose(photos(app).nth(index)).check();
    const saved: string[] = [];
    // Listens before the press and keeps the names in the order in which the downloads start,
    // which is compared further down.
    app.page.on('download', (download) => saved.push(download.suggestedFilename()));
    const download = app.top.getByRole('button', { name: 'Baixar fotos' });
    await download.click();
    await app.notice.acknowledge('Fotos salvas');
    // Names are counted once each, so a photo saved twice can't make up for one that is missing.
    await expect.poll(() => new Set(saved).size).toBe(10);
    // Ten photos are saved by the browser alone, without a request to send them. The eleventh,
    // ticked next, tips the same button over to e-mail.
    expect(bodiesTo(app.server, SEND)).toEqual([]);

    await choose(photos(app).nth(10)).check();
    await expect(app.top.getByRole('heading', { name: '11 selecionadas' })).toBeVisible();
    await download.click();
    await app.notice.acknowledge('admin@pelomar.example');
    const [{ evidences, type }] = bodiesTo(app.server, SEND);
    // The ids sent start with the ten photos saved before, in the same order: an id of 7 has to
    // match the saved name '7.jpg'. The eleventh was never saved, so it is cut off here and
    // counted in the order below.
    expect([evidences.map((id: number) => `${id}.jpg`).slice(0, 10), type]).toEqual([saved, 'manual']);
    const [file] = await downloadHistoryOf(app.server.world.networks[0]).all();
    expect(file.order.covers.photos).toBe(11);
  });
});

test('a space is ticked with what it still brings, and another filter begins anew', async ({ app }) => {
  await openPhotos(app);
  const space = app.top.locator('section').first();
  // The first checkbox of a section is that of the space itself, which ticks all 12 photos it
  // shows.
  await choose(space).first().check();
  await expect(app.top.getByRole('heading', { name: '12 selecionadas' })).toBeVisible();
  // The space stays ticked while it grows, so the 12 photos that arrive are selected as well: 12 +
  // 12 = 24.
  await space.getByRole('button', { name: 'Mais fotos' }).click();
  await expect(app.top.getByRole('heading', { name: '24 selecionadas' })).toBeVisible();

  await app.top.getByRole('button', { name: 'Filtrar' }).click();
  await expect(button(app, 'Manuais (1)')).toBeVisible();
  // Going back without applying keeps both the photos and the selection.
  await button(app, 'Voltar').click();
  await app.seeNoDialog();
  await expect(app.top.getByRole('heading', { name: '24 selecionadas' })).toBeVisible();

  await app.top.getByRole('button', { name: 'Filtrar' }).click();
  await app.dialog.locator('ion-select').first().click();
  // The option was chosen already, so this press takes it away. That is why photosStatus is
  // expected to be empty below.
  await app.page.getByRole('checkbox', { name: 'Fotos aprovadas' }).click();
  await app.page.getByRole('button', { name: 'Ok' }).click();
  await button(app, 'Carregar lojas').click();
  await button(app, 'Lojas').click();
  // A store whose execution of this very manual is approved, as any other might leave the filter
  // without photos.
  const store = manualsOf(app.server.world.networks[0])
    .publishedFor(null)
    .find(({ settings }) => settings.name === finished(app.server)[0])!
    .executions.values()
    .find(({ status }) => status === 'AP')!.store;
  await tick(app, store.name);
  await button(app, 'Aplicar filtros').click();
  await expect(photos(app).first()).toBeVisible();
  await expect(app.top.getByRole('heading', { name: /selecionadas/ })).toBeHidden();
  // Opening the photos has used this route before, so only the last body belongs to the new
  // filter.
  const [{ filters }] = bodiesTo(app.server, 'POST /reports/approvedresources/manuals').slice(-1);
  expect(filters.photosStatus).toEqual([]);
  await app.top.getByRole('switch', { name: 'Mostrar nome das lojas' }).check();
  // As a set, the texts shrink to one name only if every tile shows this store.
  expect(new Set(await photos(app).allInnerTexts())).toEqual(new Set([store.name]));

  await app.top.getByRole('button', { name: 'Filtrar' }).click();
  await button(app, 'Lojas (1)').click();
  await expect(app.dialog.getByRole('checkbox', { name: store.name, exact: true })).toBeChecked();
});

test('stores are searched for and ticked, and a choice that is left changes nothing', async ({ app }) => {
  const row = (name: string) => app.dialog.getByRole('checkbox', { name, exact: true });
  // The list of stores opens over the filter dialog, and both may have a button of that name; the
  // last one is taken.
  const close = (name: string) => pressAndWait(app.dialog.getByRole('button', { name }).last());
  const [first, second, third] = ['Centro - São Paulo', 'Moema - Recife', 'Penha - Recife'];
  await openReport(app, 'Baixar fotos');
  await button(app, 'Manuais').click();
  await tick(app, finished(app.server)[0]);
  await button(app, 'Carregar lojas').click();
  await button(app, 'Lojas').click();
  await expect(app.page.getByRole('dialog', { name: 'Lojas' })).toBeVisible();
  await row(first).check();
  await app.checkAccess();

  await app.dialog.getByRole('textbox', { name: 'Buscar loja' }).fill('recife');
  await expect(row(first)).toBeHidden();
  // With a search active this ticks only the stores that are found. 'recife' finds 16, one is
  // unticked again, and the store from São Paulo ticked earlier still counts: 16 - 1 + 1 = 16.
  await row('Selecionar todas').check();
  await row(second).uncheck();
  // Ends the search, not the choice: what was ticked while searching is still ticked in the full
  // list.
  await app.dialog.getByRole('button', { name: 'Cancelar' }).click();
  await expect(row(third)).toBeChecked();
  await close('Confirmar');
  await expect(button(app, 'Lojas (16)')).toBeVisible();

  await button(app, 'Lojas (16)').click();
  await row(first).uncheck();
  // Leaving by 'Voltar' throws away the unticking, so the first store is ticked when the list
  // opens again.
  await close('Voltar');
  await button(app, 'Lojas (16)').click();
  await expect(row(first)).toBeChecked();
  await expect(row(second)).not.toBeChecked();
});

test('however many requests fail, the report is left once', async ({ app }) => {
  // Three failures are queued so that requests sent side by side can fail together. Still, a
  // single notice is expected, with none behind it once it is acknowledged.
  for (let count = 0; count < 3; count++) app.server.next(SPACES, { status: 500 });
  await openReport(app, 'Baixar fotos');
  await button(app, 'Aplicar filtros').click();
  await app.notice.acknowledge('Algo deu errado');
  await expect(button(app, 'Aplicar filtros')).toBeVisible();
  await expect(app.notice.shown).toBeHidden();

  // An empty answer is no failure: it has a notice of its own, and the filter stays open for
  // another try.
  app.server.next('POST /reports/approvedresources/manuals', { body: { data: [], meta: {} } });
  await button(app, 'Aplicar filtros').click();
  await app.notice.acknowledge('Nenhuma foto encontrada');
  await expect(button(app, 'Aplicar filtros')).toBeVisible();
});

test('a period without manuals is given up, and other manuals want their stores chosen again', async ({
  app,
}) => {
  await openReport(app, 'Relatório de resultados');
  const [first, second] = finished(app.server);
  await button(app, 'Manuais').click();
  await tick(app, first);
  await button(app, 'Carregar aprovadores').click();
  await button(app, 'Aprovadores').click();
  await tick(app, 'Marcos Teixeira');
  await expect(button(app, 'Aprovadores (1)')).toBeVisible();

  // The former end is kept as text, because a period without manuals has to fall back to it. The
  // approver chosen for the former period has to survive too.
  const end = await button(app, 'Data de término').innerText();
  app.server.next('GET /manuals/approved', { body: { data: [] } });
  await button(app, 'Data de término').click();
  await chooseDays(app, dayFromToday(-1));
  await app.notice.acknowledge('Não há manuais neste período');
  await expect(button(app, 'Data de término')).toHaveText(end);
  await expect(button(app, 'Aprovadores (1)')).toBeVisible();

  await button(app, 'Aplicar filtros').click();
  await expect(app.dialog.getByRole('heading', { name: 'Estamos gerando seu relatório' })).toBeVisible();
  await app.checkAccess();
  await button(app, 'Fechar').click();
  await expect(button(app, 'Aplicar filtros')).toBeVisible();
  const [{ filters }] = bodiesTo(app.server, 'POST /indicatorsStores/report/exportPdf');
  // Grouping by approver is sent as 'supervisor', with one id for the one person ticked.
  expect(filters).toMatchObject({ filterType: 'supervisor', manuals: [expect.any(Number)] });
  expect(filters.responsibles).toHaveLength(1);

  await app.dialog.locator('ion-select').first().click();
  await app.page.getByRole('radio', { name: 'Grupo' }).click();
  await app.page.getByRole('button', { name: 'Ok' }).click();
  // Holds the groups back for two seconds, so that a second manual can be ticked while they are
  // still on their way.
  app.server.next('POST /groups/get_filters', { delay: 2000 });
  await button(app, 'Carregar grupos').click();
  await button(app, 'Manuais (1)').click();
  await tick(app, second);
  await expect(button(app, 'Manuais (2)')).toBeVisible();
  // With other manuals the dialog starts over at the stores, and the groups asked for the former
  // manual no longer matter.
  await expect(button(app, 'Carregar lojas')).toBeVisible();
});

test('the daily report of a manual is narrowed to a group, again and again', async ({ app }) => {
  const office = new FollowUp(app);
  const manual = manualsOf(app.server.world.networks[0]).all.find(({ status }) => status === 'AT')!;
  await office.openListing('admin');
  await office.choose(manual, 'Progresso diário');
  await app.dialog.locator('ion-select').click();
  await app.page.getByRole('radio', { name: 'Grupo' }).click();
  await app.page.getByRole('button', { name: 'Ok' }).click();
  await button(app, 'Carregar grupos').click();
  await button(app, 'Grupos').click();
  await tick(app, 'Lojas piloto');
  await expect(button(app, 'Grupos (1)')).toBeVisible();
  await app.checkAccess();

  const download = app.page.waitForEvent('download');
  await button(app, 'Aplicar filtros').click();
  // The promise is awaited twice here and below; both times it gives the same download.
  expect((await download).suggestedFilename()).toBe(`${manual.id}.pdf`);
  expect(readFileSync(await (await download).path(), 'latin1')).toMatch(/^%PDF/);
  // The list has to match in length too, so exactly one report was asked for, narrowed by the
  // group and by no person.
  expect(bodiesTo(app.server, 'POST /manuals/generate_report')).toMatchObject([
    { type: 'group', manual: manual.id, groups: [expect.any(Number)], responsibles: [] },
  ]);

  await button(app, 'Limpar filtros').click();
  await app.notice.answer('Limpar');
  // Clearing also undoes the grouping: the dialog offers approvers again instead of groups.
  await expect(button(app, 'Carregar aprovadores')).toBeVisible();
});
