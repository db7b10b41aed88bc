/*
 * Both tests abort requests whose address contains ".xlsx", then export from head office's side:
 * one from the tables of a shipment's charts page, the other from the list's options. Three
 * seconds later each prints the text of any dialogs and takes a screenshot.
 */
import { ShipmentLists } from '../support/shipment-lists.ts';
import { test } from '../support/test.ts';

// Matches any report with text in it, so the aborted download does not fail the `pageErrors`
// fixture.
test.use({ expectedErrors: [/./] });
test('export file missing', async ({ app, page }) => {
  await page.route(/\.xlsx/, (route) => route.abort());
  const lists = new ShipmentLists(app);
  await lists.open('admin');
  await lists.choose('Sinalização nova', 'Gráficos');
  await app.see('ChecklistGraphicsPage');
  await app.chooseTab('Tabelas');
  await app.top.getByRole('button', { name: 'Opções' }).click();
  await app.sheet.choose('Exportar');
  await page.waitForTimeout(3000);
  console.log(await page.locator('ion-alert, pm-notice, ion-modal, [role=alertdialog]').allInnerTexts());
  await page.screenshot({ path: '/tmp/ru-export.png' });
});
test('export file missing list', async ({ app, page }) => {
  await page.route(/\.xlsx/, (route) => route.abort());
  const lists = new ShipmentLists(app);
  await lists.open('admin');
  await lists.choose('Sinalização nova', 'Exportar lista');
  await page.waitForTimeout(3000);
  console.log(await page.locator('ion-alert, pm-notice, ion-modal, [role=alertdialog]').allInnerTexts());
  await page.screenshot({ path: '/tmp/ru-export2.png' });
});
