/*
 * Signs in with different roles and checks which entries the main menu offers them and where these
 * lead. The helpers at the top look things up anew at each use, so they stay valid after a
 * navigation or a reload. The order of the entries counts as well, because the lists of texts are
 * compared in sequence. Two tests set the address by hand to reach the home without first choosing
 * a company.
 */
import type { Page } from '@playwright/test';
import { expect, test } from '../support/test.ts';

const menu = (page: Page) => page.getByRole('navigation', { name: 'Menu principal' });
/**
 * The match is exact because `Manuais` would otherwise also find `Lista de manuais`.
 */
const entry = (page: Page, name: string) => menu(page).getByRole('button', { name, exact: true });
/** The entries between the profile and the sign-out. */
const entries = (page: Page) => menu(page).getByRole('list').first().getByRole('button');

test('leads an administrator into every module, one group open at a time', async ({ app, page }) => {
  await app.open('admin');
  await expect(entries(page)).toHaveText([
    'Início',
    'Manuais',
    'Comunicados',
    'Checklists',
    'Envio de materiais',
    'Histórico de downloads',
    'Ajustes',
  ]);
  await expect(entry(page, 'Início')).toHaveAttribute('aria-current', 'page');

  // The second click of the pair must not close the group that the first has opened.
  await entry(page, 'Manuais').dblclick();
  await expect(entry(page, 'Relatório de evolução')).toBeVisible();
  await entry(page, 'Ajustes').click();
  // Opening one group closes the other, so its entries are hidden without a click on its own head.
  await expect(entry(page, 'Relatório de evolução')).toBeHidden();
  await entry(page, 'Usuários').click();
  await app.see('UsersPage');
  await expect(entry(page, 'Usuários')).toHaveAttribute('aria-current', 'page');
});

test('shows a store its own entries', async ({ app, page }) => {
  await app.open('loja');
  await expect(entries(page)).toHaveText(['Início', 'Manuais', 'Comunicados', 'Checklists']);
  // The store's way goes by keyboard, which shows that groups and entries also answer to Enter.
  await entry(page, 'Manuais').press('Enter');
  await entry(page, 'Lista de manuais').press('Enter');
  await app.see('ManualsStoresViewListingPage');
});

test('shows a super administrator without modules what needs none', async ({ app, page, server }) => {
  const { networks } = server.world;
  // The record in the server's world is changed in place before the sign-in, so that the
  // application gets it without modules from the start.
  Object.assign(
    networks.find(({ company }) => company.has_sub_companies)!,
    { modules: [] },
  );
  await app.open('rede');
  await app.see('SelectCompanyPage');
  await page.evaluate(() => (location.hash = '#/HomePage'));
  await expect(entries(page)).toHaveText(['Início', 'Manuais', 'Histórico de downloads', 'Ajustes']);
  await expect(entry(page, 'Trocar de empresa')).toBeVisible();
});

test('shows the longest menu whole in a low window', async ({ app, page }) => {
  // The height is what matters here: all seven entries, and then an opened group, have to fit into
  // 600 pixels.
  await page.setViewportSize({ width: 1280, height: 600 });
  await app.open('rede');
  await app.see('SelectCompanyPage');
  await page.evaluate(() => (location.hash = '#/HomePage'));
  await expect(entries(page)).toHaveCount(7);
  // Of its width the closed menu shows a fifth.
  await expect(entry(page, 'Ajustes')).toBeInViewport({ ratio: 0.2 });
  await entry(page, 'Ajustes').click();
  // Now the menu is open, so nearly the whole entry must be in sight, not just a strip of it.
  await expect(entry(page, 'Usuários')).toBeInViewport({ ratio: 0.9 });
});

test('shows a carrier its shipments, also behind the logo', async ({ app, page }) => {
  await app.open('transportadora');
  await expect(entries(page)).toHaveText(['Envio de materiais', 'Histórico de downloads']);
  await entry(page, 'Histórico de downloads').click();
  await app.see('DownloadHistoryPage');
  // The logo is an entry too, and for a carrier it leads to the shipments instead of a home page.
  await entry(page, 'Pelomar').click();
  await app.see('ChecklistListingSupplierPage');
});

test('signs out only when the user confirms it', async ({ app, page }) => {
  await app.open('admin');
  await entry(page, 'Sair').click();
  // Declining comes first and must leave the user signed in, since the second attempt needs the
  // menu again.
  await app.dialog.getByRole('button', { name: 'Voltar' }).click();
  await app.seeNoDialog();
  await entry(page, 'Sair').click();
  await app.dialog.getByRole('button', { name: 'Sair' }).click();
  await app.see('LoginPage');
  await expect(menu(page)).toBeHidden();

  // The reload shows that the session itself has ended and not just the page been exchanged.
  await page.reload();
  await app.see('LoginPage');
});
