/*
 * Drives the announcement listing as a store ('loja') and as head office ('admin'): paging, tabs,
 * deletion, the way to other pages and back, and what follows a failed request. The helpers find
 * cards, tabs and buttons inside app.top, and openListing brings a test to a full first page of
 * ten. Failures are set with server.next before the step that sends the request. Some steps change
 * the server's sample data directly, so the page has to fetch again to show the change.
 */
import { announcementsOf } from '../../server/company/announcements/announcements.ts';
import { onDay } from '../../server/company/dates.ts';
import { sampleAnnouncement } from '../support/announcements.ts';
import { type App, expect, onDesktopAndPhone, test } from '../support/test.ts';

const END = 'Não há mais comunicados para mostrar.';

const cards = (app: App) => app.top.locator('card-listing');
/**
 * The text is matched as a part, ignoring case, anywhere in the card, so a short piece of a title
 * will do. It must fit a single card, because a click on a locator that matches two fails.
 */
const card = (app: App, title: string) => cards(app).filter({ hasText: title });
const tabs = (app: App) => app.top.locator('ion-segment-button');
const more = (app: App) => app.top.getByRole('button', { name: 'Ver mais' });

async function openListing(app: App, login: string): Promise<void> {
  await app.open(login);
  await app.top.getByRole('button', { name: /^Ver todos os \d+ comunicados/ }).click();
  // Later counts start from a full first page, so the login needs at least ten active
  // announcements.
  await expect(cards(app)).toHaveCount(10);
}

async function remove(app: App, title: string, typed: string): Promise<void> {
  await card(app, title).getByRole('button', { name: 'Mais opções' }).click();
  await app.sheet.choose('Excluir comunicado');
  await app.notice.confirmByTyping(typed);
}

onDesktopAndPhone(() => {
  test('a store goes through its announcements, and comes back to the tab that it left', async ({
    app,
    server,
    isMobile,
  }) => {
    await openListing(app, 'loja');
    await app.see('AnnouncementsListingStorePage');
    await expect(tabs(app)).toHaveText(['Ativos 12', 'Encerrados 3']);
    await expect(card(app, 'Horário').locator('pm-status-chip')).toHaveText('Não aberto');
    const opened = card(app, 'Como receber');
    await expect(opened.locator('pm-media-badge')).toHaveClass([/green/, /yellow/, /yellow/]);
    await expect(opened.locator('fast-tag-info')).toHaveCount(isMobile ? 2 : 3);

    // Only the next request fails: the first press ends in a notice, the second adds the 2 cards
    // that 12 active ones leave after a page of 10.
    server.next('GET /announcementStores', { status: 401 });
    await more(app).click();
    await app.notice.acknowledge('Ops!');
    await more(app).click();
    await expect(cards(app)).toHaveCount(12);
    await expect(app.top).toContainText(END);

    await app.chooseTab('Encerrados');
    await card(app, 'Parabéns').getByRole('button').click();
    await app.see('AnnouncementListingStoreDetailPage');
    // Changed while the detail page is open, so 12 and 3 can become 11 and 4 only through a fresh
    // answer. The card is then sought without choosing a tab, which works only if 'Encerrados' is
    // still the chosen one.
    sampleAnnouncement(server, 'Horário').end = onDay(-1, '10:00');
    await app.top.getByRole('button', { name: 'Voltar' }).click();
    await expect(card(app, 'Horário').locator('fast-tag-info').first()).toHaveClass('red');
    await expect(tabs(app)).toHaveText(['Ativos 11', 'Encerrados 4']);
  });

  test('head office deletes an announcement, misses none of the others and edits a draft', async ({
    app,
    isMobile,
    server,
  }) => {
    await openListing(app, 'admin');
    await app.see('AnnouncementsListingAdmPage');
    // One trailing space is enough to refuse the deletion, while the capitals further down are
    // accepted.
    await remove(app, 'Horário', 'excluir comunicado ');
    await app.notice.acknowledge('Comunicado não excluído');
    server.next('DELETE /announcements/:id', { lost: true });
    await remove(app, 'Horário', 'EXCLUIR COMUNICADO');
    await app.notice.acknowledge('O comunicado foi excluído.');
    await expect(cards(app)).toHaveCount(9);
    await more(app).click();
    // Nine cards are left of ten, and both others of the remaining 11 must follow. A second page
    // counted from the eleventh place would skip the announcement that moved up to the tenth, and
    // the list would stop at 10.
    await expect(cards(app)).toHaveCount(11);
    await expect(app.top).toContainText(END);

    await app.chooseTab('Encerrados');
    await card(app, 'Parabéns').getByRole('button', { name: 'Mais opções' }).click();
    await expect(app.sheet.entries).toHaveText(['Métricas do comunicado', 'Cancelar']);
    await app.sheet.choose('Métricas do comunicado');
    await app.see('AnnouncementsListingAdmDetailPage');
    await app.top.getByRole('button', { name: 'Voltar' }).click();
    await expect(tabs(app)).toHaveText(['Ativos 11', 'Encerrados 3', 'Rascunhos 2']);
    await expect(
      app.top.getByRole('button', { name: isMobile ? 'Adicionar' : 'Criar comunicado' }),
    ).toBeVisible();

    await app.chooseTab('Rascunhos');
    const draft = card(app, 'Novo uniforme');
    await expect(draft.locator('pm-media-badge')).toHaveCount(3);
    await expect(draft.locator('pm-status-chip, fast-tag-info')).toHaveCount(0);
    await draft.getByRole('button', { name: 'Novo uniforme' }).click();
    await expect(app.page).toHaveURL(/AnnouncementsCreatePage$/);
  });
});

test('a store without active announcements is led from its home to the ended ones', async ({
  app,
  server,
}) => {
  // All have to end before the application opens, since the home decides by them which button it
  // offers.
  for (const announcement of announcementsOf(server.world.networks[0])) announcement.end = onDay(-1, '10:00');
  await app.open('loja');
  await app.top.getByRole('button', { name: /comunicados anteriores/ }).click();
  await expect(cards(app)).toHaveCount(10);
  await app.chooseTab('Ativos');
  await expect(app.top).toContainText('Nenhum comunicado por aqui');
});

test('a list that fails leads head office home, and a deletion without a session to the sign-in', async ({
  app,
  server,
}) => {
  await app.open('admin');
  await app.see('HomePage');
  // Set once the home is there, so that the failure meets the listing and not a request of the
  // home.
  server.next('GET /announcements', { status: 500 });
  await app.top.getByRole('button', { name: /^Ver todos os \d+ comunicados/ }).click();
  await app.notice.acknowledge('Ops!');
  await app.see('HomePage');

  await app.goTo('AnnouncementsListingAdmPage');
  server.next('DELETE /announcements/:id', { status: 401 });
  await remove(app, 'Horário', 'excluir comunicado');
  await expect(app.page).toHaveURL(/LoginPage$/);
});
