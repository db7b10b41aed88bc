/*
 * Follows a store's user through the shipment list on desktop and phone: what the rows show, the
 * tabs, the search, a detail page and the way back. The steps share one session, so later ones
 * start from the tab and search left by earlier ones. A 401 at the end sends the user home.
 */
import { ShipmentLists } from '../support/shipment-lists.ts';
import { expect, onDesktopAndPhone, test } from '../support/test.ts';

onDesktopAndPhone(() => {
  test('a store pages and searches its shipments, and a failure leads home', async ({ app, server }) => {
    const lists = new ShipmentLists(app);
    await lists.open('loja');
    await app.see('ChecklistListingStorePage');
    await expect(lists.row('Materiais de Natal')).toContainText(
      /NF: \d+.*Data da entrega: +\d\d\/\d\d\/\d{4} às \d\d:\d\d.*Recebido por: \w.*Entregue/,
    );
    await expect(lists.row('Etiquetas de remarcação')).toContainText(/NF: -.*entrega: +- .*Recebido por: -/);
    await expect(lists.row('Displays de balcão').locator('pm-count')).toHaveText('1');

    await lists.chooseTab('Finalizado');
    const search = app.top.getByRole('textbox', { name: 'Buscar envio' });
    await lists.afterLoad(() => search.fill('Black'));
    await expect(lists.rows).toHaveCount(1);
    await lists.openShipment('Materiais de Black Friday');
    await app.see('ChecklistListingStoreDetailPage');
    await lists.goBack();
    await expect(lists.rows).toHaveCount(1);

    await lists.chooseTab('Ativo');
    await expect(app.top).toContainText('Nenhum envio ativo.');
    // Queued before the click, since Cancelar is what asks for the list again and so meets the
    // 401.
    server.next('GET /checklists/byStore', { status: 401 });
    await app.top.getByRole('button', { name: 'Cancelar' }).click();
    await app.notice.acknowledge('Ops!');
    await app.see('HomeStorePage');
  });
});
