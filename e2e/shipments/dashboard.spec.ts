/*
 * Drives the charts page of a shipment in a browser while a simulated server supplies the figures.
 * A test takes a sample shipment from the server's world, works out the expected totals from its
 * parts and compares them with what the cards and tables show. Calls to server.next prepare a
 * special answer for a coming request, so they have to stand before the step that sends it. The
 * locator helpers are evaluated afresh when used, which lets the same expression serve before and
 * after a tab change or a retry.
 */
import type { Locator } from '@playwright/test';
import { share, SUCCESS } from '../support/charts.ts';
import { ShipmentLists } from '../support/shipment-lists.ts';
import { sampleShipment } from '../support/shipments.ts';
import { fetchSheet } from '../support/spreadsheets.ts';
import { type App, expect, onDesktopAndPhone, test } from '../support/test.ts';

const RICHEST = 'Sinalização nova';
const FIGURE = 'GET /checklists/dashboard/:id';

/**
 * Answers for figures that load with the page must be queued before this call, because it returns
 * only after the page has appeared.
 */
async function openDashboard(app: App, name: string, login = 'admin'): Promise<void> {
  const lists = new ShipmentLists(app);
  await lists.open(login);
  await lists.choose(name, 'Gráficos');
  await app.see('ChecklistGraphicsPage');
}

function card(app: App, heading: string): Locator {
  // A heading given as a string matches part of the name, so 'resposta - Transportador' is enough
  // to find a longer title.
  return app.top.locator('pm-chart-card', { has: app.page.getByRole('heading', { name: heading }) });
}

function tryAgain(block: Locator): Locator {
  return block.getByRole('button', { name: 'Tentar novamente' });
}

/**
 * Returns after the menu choice without waiting for the export, so the caller has to wait for the
 * download or the notice.
 */
async function exportSummary(app: App): Promise<void> {
  await app.top.getByRole('button', { name: 'Opções' }).click();
  await app.sheet.choose('Exportar');
}

onDesktopAndPhone(() => {
  test('head office reads the charts of a shipment and all reasons of its carrier', async ({
    app,
    server,
  }) => {
    const { parts } = sampleShipment(server.world.networks[0], RICHEST);
    // Five reasons are more than the card's three rows, which makes the button for the full list
    // appear. Each name carries its quantity, so the names also prove the order.
    const reasons = [9, 7, 4, 2, 1].map((quantity) => ({ reason: `Motivo ${quantity}`, quantity }));
    server.next(`${FIGURE}/deliveriesOnTime`, { body: { data: { ratio: '87.5' } } });
    server.next(`${FIGURE}/reasonsSupplier`, { body: { data: reasons } });
    await openDashboard(app, RICHEST);

    const legend = card(app, 'Status das entregas').getByRole('button');
    await expect(legend).toHaveText([/\d+ +Em transporte/, /\d+ +Com problema/, /\d+ +Entregues/]);
    // parseInt stops at the first character that is no digit, so '12 Entregues' becomes 12. The
    // legend's order was checked just before, which makes counts[2] the delivered parts.
    const counts = (await legend.allInnerTexts()).map((text) => parseInt(text));
    expect(counts.reduce((sum, count) => sum + count)).toBe(parts.length);
    const drawnShare = () => share(card(app, 'Status das entregas'), SUCCESS);
    // The share is measured again on each poll until the drawing is far enough along. The bound is
    // four fifths of the exact percentage: 5 of 10 parts delivered would be 50, and more than 40
    // passes.
    await expect.poll(drawnShare).toBeGreaterThan((80 * counts[2]) / parts.length);
    await expect(card(app, 'Entregas realizadas').getByRole('row').last()).toContainText('100%');
    await expect(card(app, 'Entregas no prazo')).toContainText('87,50%');
    await expect(card(app, 'resposta - Transportador')).toContainText(
      /\d+d \d+h +Mensagens.*\d+d \d+h +Problemas/,
    );

    const reported = card(app, 'Motivos dos problemas');
    const seeAll = reported.getByRole('button', { name: 'Ver todos os motivos' });
    await expect(reported.getByRole('rowheader').first()).toHaveText('Avariado');
    await expect(seeAll).toBeHidden();
    await app.chooseTab('Transportador');
    await expect(reported.getByRole('rowheader')).toHaveText(['Motivo 9', 'Motivo 7', 'Motivo 4']);
    await seeAll.click();
    await expect(app.dialog.getByRole('rowheader')).toHaveCount(5);
    await app.checkAccess();
    await app.dialog.getByRole('button', { name: 'Fechar' }).click();
    await app.seeNoDialog();
  });

  test('an administrator pages the summary of a role and exports it', async ({ app, page, server }) => {
    const { parts } = sampleShipment(server.world.networks[0], RICHEST);
    // A page holds ten rows, so 23 parts would need three pages.
    const lastPage = Math.ceil(parts.length / 10);
    await openDashboard(app, RICHEST);
    await app.chooseTab('Tabelas');
    const total = (table: string) => app.top.getByRole('group', { name: table }).getByRole('row').last();
    // The cells' texts run together without spaces: 23 parts would read 'Total23100%'.
    await expect(total('Resumo das entregas')).toHaveText(`Total${parts.length}100%`);
    await expect(total('Entregas por data prevista')).toContainText(`${parts.length}100%`);
    await expect(total('Status de Entrega, por Aprovador')).toContainText(/\d,\d\d%/);
    await app.checkAccess();

    await app.chooseTab('Loja');
    const pager = app.top.locator('summary-pager');
    await expect(pager).toContainText(`Página 1 de ${lastPage}`);
    await expect(pager.getByRole('button', { name: 'Anterior' })).toBeDisabled();

    // A page that has failed never shows the rows of the one before.
    server.next(`${FIGURE}/deliverySummaryByUser`, { status: 500 });
    await pager.getByRole('button', { name: 'Última' }).click();
    await expect(tryAgain(app.top)).toBeVisible();
    await expect(total('por Executor')).toBeHidden();
    // The queued failure was used up by the first request, so the retry gets the regular answer.
    await tryAgain(app.top).click();
    // The cell before the last holds the count. For 23 parts the last page counts 23 % 10 = 3; for
    // 20 the remainder is 0, and the fallback gives the full page of 10.
    await expect(total('por Executor').getByRole('cell').nth(-2)).toHaveText(`${parts.length % 10 || 10}`);
    await expect(pager).toContainText(`Página ${lastPage} de ${lastPage}`);

    // Both waits are set up before the export is clicked, since a quick response or download would
    // otherwise pass unnoticed.
    const [answer] = await Promise.all([
      page.waitForResponse(/summarySpreadsheet\?role=EXECUTOR/),
      page.waitForEvent('download'),
      exportSummary(app),
    ]);
    expect((await fetchSheet((await answer.json()).path)).length).toBeGreaterThan(1);
  });
});

test('the carrier finds no figures before its first delivery, and asks again for one that has failed', async ({
  app,
  server,
}) => {
  server.next(`${FIGURE}/averageTimeSupplier/problems`, { status: 401 });
  await openDashboard(app, 'Kit volta às aulas', 'transportadora');
  for (const heading of ['Entregas realizadas', 'Problemas resolvidos', 'Motivos dos problemas']) {
    await expect(card(app, heading)).toContainText('Nenhum dado');
  }
  await expect(card(app, 'Problemas não resolvidos')).toContainText('Nenhuma pendência');
  await expect(card(app, 'Entregas no prazo')).toContainText('0,00%');
  await tryAgain(card(app, 'resposta - Transportador')).click();
  await expect(card(app, 'resposta - Transportador')).toContainText('0d 0h Problemas');
  // A share of zero deliveries would be 0 / 0, which is NaN in JavaScript. The check comes after
  // the cards have shown their content, because on a page still loading it would pass at once.
  await expect(app.top).not.toContainText('NaN');

  server.next(`${FIGURE}/summarySpreadsheet`, { body: { path: 'javascript:alert(1)' } });
  await exportSummary(app);
  await app.notice.acknowledge('Ops!');
  // The same status that left a single card with a retry button ends the session here: the notice
  // leads to the login page.
  server.next(`${FIGURE}/summarySpreadsheet`, { status: 401 });
  await exportSummary(app);
  await app.notice.acknowledge('expir');
  await app.see('LoginPage');
});
