/*
 * Checks the list of stores and groups from which a report is opened: its tabs, order, search,
 * paging and return. After most steps the last listing request is read with `lastQuery`, to see
 * which conditions were sent and which were dropped. A card has to be on screen before the query
 * is read, since that shows the request has been made.
 */
import type { Locator } from '@playwright/test';
import type { LocalServer } from '../../server/server.ts';
import { type App, expect, PHONE, test } from '../support/test.ts';

const LISTING = 'GET /dash/responsible';
const cards = (app: App): Locator => app.top.locator('li .pm-card');
const heading = (app: App): Locator => app.top.getByRole('heading', { name: /^Suas lojas/ });

/**
 * Turns the query into a plain object, so that whole sets of conditions can be compared. It throws
 * if the list has not been asked for yet.
 */
function lastQuery({ received }: LocalServer): Readonly<Record<string, string>> {
  return Object.fromEntries(received.findLast(({ endpoint }) => endpoint === LISTING)!.query);
}

test.describe('on a phone', () => {
  test.use(PHONE);

  test('a supervisor finds a store by its group, reads its report and comes back to the same search', async ({
    app,
    server,
  }) => {
    const query = () => lastQuery(server);
    await app.open('aprovador');
    await app.top.locator('pm-mobile-menu').getByRole('button', { name: 'Relatórios' }).click();
    await app.sheet.choose('Relatório da loja');
    await app.see('ListingStoreDashPage');
    await expect(cards(app).first()).toContainText(/Tarefas \d+\/\d+/);
    expect(query()).toMatchObject({ type: 'group', sort: '-engagement', page: '1' });

    const group = cards(app).first();
    // Takes the number from the card, "12 Lojas" giving "12"; the optional "s" allows for a group
    // of one. The opened group has to show the same count.
    const count = /(\d+) Lojas?/.exec(await group.innerText())![1];
    await group.click();
    await expect(heading(app)).toHaveText(`Suas lojas (${count})`);
    await expect(app.top.locator('pm-dash-user-selected-card')).toContainText('Grupo');
    expect(query()).not.toHaveProperty('type');

    await app.top.getByRole('button', { name: 'Ordenar por' }).click();
    await app.dialog.getByRole('button', { name: 'Ordem alfabética' }).click();
    await expect.poll(query).toMatchObject({ sort: 'name', group: expect.any(String) });
    const names = () => cards(app).locator('strong').allInnerTexts();
    // The old order may still be on screen after the request, so names are read and compared again
    // until they fit. `toSorted` makes a copy, which keeps the list from being compared with
    // itself, and the collator places accented letters as Portuguese does.
    await expect(async () => {
      const shown = await names();
      expect(shown).toHaveLength(Number(count));
      expect(shown).toEqual(shown.toSorted(new Intl.Collator('pt-BR').compare));
    }).toPass();

    const name = (await names()).at(-1)!;
    await app.top.getByRole('button', { name: 'Buscar', exact: true }).click();
    await expect(app.top.getByRole('textbox')).toBeFocused();
    await app.top.getByRole('textbox').fill(name);
    await app.top.getByRole('textbox').press('Enter');
    // One store found out of all those in the group. The click that follows needs this, as it
    // works on a single card.
    await expect(heading(app)).toHaveText(`Suas lojas (1/${count})`);
    await app.checkAccess();

    await cards(app).click();
    await app.see('DashboardPage');
    await expect(app.top.locator('pm-report-bar')).toContainText(name);
    await app.top.getByRole('button', { name: 'Voltar' }).click();
    await app.see('ListingStoreDashPage');
    await expect(heading(app)).toHaveText(`Suas lojas (1/${count})`);

    await app.chooseTab('VM');
    await expect(cards(app).first()).toContainText('Lojas');
    await expect(app.top.getByRole('textbox')).toHaveCount(0);
    // Compared in full, to prove that the group and the search are gone on the other tab while the
    // order by name is kept.
    expect(query()).toEqual({ user: expect.any(String), sort: 'name', type: 'vm', page: '1' });
  });

  test('further stores come by scrolling, whatever has only been typed, also after a failure', async ({
    app,
    server,
  }) => {
    await app.open('admin');
    await app.goTo('ListingStoreDashPage');
    // The first listing has to be over, or the failure queued next would meet it instead of the
    // request of the tab.
    await expect(cards(app).first()).toBeVisible();
    server.next(LISTING, { status: 500 });
    await app.chooseTab('Lojas');
    await app.top.getByRole('alert').waitFor();
    await app.checkAccess();
    await app.top.getByRole('button', { name: 'Tentar novamente' }).click();
    await expect(cards(app)).toHaveCount(20);
    await app.top.getByRole('button', { name: 'Buscar', exact: true }).click();
    // Typed without pressing Enter. The query of page 2 must not carry the text, which the full
    // comparison at the end checks.
    await app.top.getByRole('textbox').fill('Porto');
    await cards(app).last().scrollIntoViewIfNeeded();
    // The 21st card is the first of the second page, as a page holds 20.
    await expect(cards(app).nth(20)).toBeAttached();
    expect(lastQuery(server)).toEqual({
      user: expect.any(String),
      sort: '-engagement',
      type: 'store',
      page: '2',
    });
  });
});
