/*
 * Opens the selection dialogs and drop-downs of a workbench page and checks the value they hand
 * back, which the page writes in its status element. The tests cover lists with several ticks, a
 * single category, and fields that drop down on a large screen but open a dialog on the phone.
 * Leaving a dialog by its own back button or the browser's must not return a value or alter what
 * was chosen before. `app.dialog` follows the dialog on top, so the same button names reach a
 * notice while it is open.
 */
import { expect, PHONE, test } from '../support/test.ts';

test.beforeEach(({ app }) => app.openWorkbench('selections'));

test('stores are searched for, ticked and returned, and a choice that is left changes nothing', async ({
  app,
  page,
}) => {
  const returned = page.getByRole('status');
  const row = (name: string) => app.dialog.getByRole('checkbox', { name, exact: true });
  await page.getByRole('button', { name: 'Stores', exact: true }).click();
  await expect(page.getByRole('dialog', { name: 'Lojas' })).toBeVisible();
  await expect(row('Loja Manaus 3')).toBeChecked();
  await app.checkAccess();

  await app.dialog.getByRole('textbox', { name: 'Buscar loja' }).fill('recife 1');
  await expect(row('Loja Manaus 3')).toBeHidden();
  // Ticks what the search left in the list; Manaus 3 is hidden but keeps its tick.
  await row('Selecionar todas').check();
  await row('Loja Recife 10').uncheck();
  // This ends the search and not the dialog, and the ticks stay.
  await app.dialog.getByRole('button', { name: 'Cancelar' }).click();
  await expect(row('Loja Recife 18')).toBeChecked();
  await app.dialog.getByRole('button', { name: 'Confirmar' }).click();
  // 18 follows 3 directly, which shows that the unticked Recife 10 is not returned.
  await expect(returned).toContainText('{"items":[{"id":3,"nm_store":"Loja Manaus 3"},{"id":18,');

  await page.getByRole('button', { name: 'Stores', exact: true }).click();
  // The tick is taken off and the dialog left. It must be back on reopening, so the dialog may not
  // write into the list it was given.
  await row('Loja Manaus 3').uncheck();
  await app.dialog.getByRole('button', { name: 'Voltar' }).click();
  await expect(returned).toHaveText('nothing');
  await page.getByRole('button', { name: 'Stores', exact: true }).click();
  await expect(row('Loja Manaus 3')).toBeChecked();
});

test('a dynamic execution is named, completed and deleted', async ({ app, page }) => {
  const returned = page.getByRole('status');
  const notice = page.getByRole('dialog', { name: 'Atenção' });
  await page.getByRole('button', { name: 'New execution' }).click();
  await app.checkAccess();
  await expect(app.dialog.getByRole('checkbox', { name: 'Vitrine lateral' })).toBeDisabled();
  await app.dialog.getByRole('textbox', { name: 'Dê um nome' }).fill('Caixas');
  // One space is too few for an execution, so confirming brings up the notice until a second is
  // ticked.
  await app.dialog.getByRole('checkbox', { name: 'Balcão' }).check();
  // It looks off, and says why when it is pressed.
  await app.dialog.getByRole('button', { name: 'Confirmar' }).click({ force: true });
  await expect(notice).toBeVisible();
  // Escape closes the notice alone; the name and the first tick are still there for the second
  // try.
  await page.keyboard.press('Escape');
  await expect(notice).toBeHidden();
  await app.dialog.getByRole('checkbox', { name: 'Ilha de impulso' }).check();
  await app.dialog.getByRole('button', { name: 'Confirmar' }).click();
  await expect(returned).toContainText('"dynamicSpaceName":"Caixas","delete":false');

  await page.getByRole('button', { name: 'Known execution' }).click();
  await app.dialog.getByRole('button', { name: 'Excluir' }).click();
  await expect(notice).toBeVisible();
  // The notice is on top and has buttons named like those of the dialog beneath, so this answers
  // the notice.
  await app.dialog.getByRole('button', { name: 'Voltar' }).click();
  await expect(notice).toBeHidden();
  await app.dialog.getByRole('button', { name: 'Excluir' }).click();
  await expect(notice).toBeVisible();
  await app.dialog.getByRole('button', { name: 'Confirmar' }).click();
  await expect(returned).toHaveText('{"items":null,"dynamicSpaceName":null,"delete":true}');
});

test('a manual gets spaces of the list or a new one, whose category is the one tapped last', async ({
  app,
  page,
}) => {
  const returned = page.getByRole('status');
  const row = (name: string) => app.dialog.getByRole('checkbox', { name, exact: true });
  await page.getByRole('button', { name: 'Spaces for a manual' }).click();
  await expect(row('Vitrine principal')).toBeDisabled();
  await app.checkAccess();
  await row('Balcão').check();
  await app.dialog.getByRole('button', { name: 'Criar novo espaço' }).click();
  // Asking for a new space discards the tick on 'Balcão'.
  await expect(returned).toHaveText('{"items":[],"newSpace":true}');

  await page.getByRole('button', { name: 'Category', exact: true }).click();
  await row('Vitrine').check();
  await app.dialog.getByRole('textbox', { name: 'Buscar categoria' }).fill('caixa');
  await row('Caixa').check();
  // A second press, and not `check`, which does nothing on a ticked box: the chosen category must
  // stay chosen.
  await row('Caixa').click();
  await app.dialog.getByRole('button', { name: 'Cancelar' }).click();
  // 'Vitrine' was out of the list when 'Caixa' was ticked and must have lost its tick all the
  // same.
  await expect(row('Vitrine')).not.toBeChecked();
  await expect(row('Caixa')).toBeChecked();
  await app.dialog.getByRole('button', { name: 'Confirmar' }).click();
  await expect(returned).toHaveText('{"category":1}');
});

test('a value drops down, is chosen and is cleared', async ({ app, page }) => {
  const returned = page.getByRole('status');
  // Matches the field only while it is closed, so it cannot be used to reach an open list.
  const box = page.locator('custom-select-filter').getByRole('button', { expanded: false });
  const row = (name: string) => page.getByRole('listitem').getByRole('button', { name });
  await box.click();
  await expect(row('Nenhum')).toHaveCount(0);
  await app.checkAccess();
  await row('Não visualizado').click();
  await expect(returned).toHaveText('NV');
  await expect(box).toHaveText(/Não visualizado/);

  await box.press('Enter');
  await expect(row('Não visualizado')).toHaveAttribute('aria-pressed', 'true');
  await page.getByRole('heading', { name: 'Workbench' }).click();
  await expect(page.getByRole('listitem')).toHaveCount(0);
  await box.press('Enter');
  await expect(row('Nenhum')).toBeVisible();
  // One Tab from the field reaches 'Nenhum', the first row, so the value can be cleared from the
  // keyboard.
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect(returned).toHaveText('null');
  await expect(box).toHaveText('Status');

  await page.getByRole('button', { name: 'Escolha a recorrência' }).first().click();
  await expect(row('Diária')).toBeDisabled();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('listitem')).toHaveCount(0);
});

test.describe('on a phone', () => {
  test.use(PHONE);

  test('three buttons all stay on the narrowest screen', async ({ app, page }) => {
    await page.setViewportSize({ width: 320, height: 640 });
    await page.getByRole('button', { name: 'Known execution' }).click();
    for (const name of ['Excluir', 'Voltar', 'Confirmar']) {
      // A ratio of 1 asks for the whole button, not just a part of it, to be in view.
      await expect(app.dialog.getByRole('button', { name })).toBeInViewport({ ratio: 1 });
    }
  });

  test('three stores at most are compared, and the back button leaves the choice', async ({ app, page }) => {
    await page.getByRole('button', { name: 'Stores to compare' }).click();
    const row = (name: string) => app.dialog.getByRole('checkbox', { name, exact: true });
    await expect(row('Selecionar todas')).toHaveCount(0);
    await row('Loja Curitiba 1').tap();
    await row('Loja Recife 2').tap();
    // Two ticks are enough here to close the other rows. Taking one off opens them again, and the
    // next tick closes Recife 2 in its turn.
    await expect(row('Loja Belém 4')).toBeDisabled();
    await row('Loja Recife 2').tap();
    await row('Loja Belém 4').tap();
    await expect(row('Loja Recife 2')).toBeDisabled();
    await app.checkAccess();

    await page.goBack();
    await app.seeNoDialog();
    await expect(page.getByRole('status')).toHaveText('nothing');
  });

  test('an option is chosen in a dialog, which opens again after the back button', async ({ app, page }) => {
    const returned = page.getByRole('status');
    await page.getByRole('button', { name: 'Escolha a recorrência' }).first().tap();
    await expect(page.getByRole('dialog', { name: 'Recorrência' })).toBeVisible();
    await app.checkAccess();
    await page.goBack();
    await app.seeNoDialog();

    await page.getByRole('button', { name: 'Escolha a recorrência' }).first().tap();
    await app.dialog.getByRole('button', { name: 'Mensal' }).tap();
    await expect(returned).toHaveText('Mensal');
    await page.getByRole('button', { name: 'Mensal' }).tap();
    await expect(app.dialog.getByRole('button', { name: 'Mensal', pressed: true })).toBeVisible();
    await app.dialog.getByRole('button', { name: 'Fechar' }).tap();
    await app.seeNoDialog();
    // Closing without a choice keeps the value, which is now the button's name.
    await expect(page.getByRole('button', { name: 'Mensal' })).toBeVisible();
  });
});
