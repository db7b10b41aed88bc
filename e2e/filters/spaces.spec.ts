/*
 * Drives the filter workbench's dialog of spaces in a browser, with some of the server's answers
 * bent through server.next. The dialog shows what is ticked at the moment, while the page's status
 * element shows what came back when the dialog closed. A reopened dialog starts from what was
 * applied before, so the steps within a test build on each other and cannot be reordered. A bent
 * answer has to be queued before the click that sends its request.
 */
import type { Locator } from '@playwright/test';
import { expect, PHONE, test } from '../support/test.ts';

const CATEGORIES = 'GET /report/category/space';
const SPACES = 'POST /reports/filter/space';

/**
 * The name enters the expression unescaped and is anchored only at its start. This keeps out "Ver
 * mais Vitrine", but "Vitrine" would also fit "Vitrine lateral" once that row is listed, so a
 * caller who then wants the category passes its count too, with the brackets escaped.
 */
const row = (dialog: Locator, name: string) => dialog.getByRole('button', { name: new RegExp(`^${name}`) });
const chosen = (dialog: Locator) => dialog.getByRole('button', { pressed: true });

test.beforeEach(({ app }) => app.openWorkbench('filters'));

test('spaces are chosen by category, and a choice waits for its spaces', async ({ app, page, server }) => {
  const returned = page.getByRole('status');
  await page.getByRole('button', { name: 'Spaces' }).click();
  await expect(page.getByRole('dialog', { name: 'Espaços' })).toBeVisible();
  await expect(row(app.dialog, 'Vitrine')).toContainText('5 espaços');

  // Whoever is fast applies the choice while its spaces are on their way.
  server.next(SPACES, { delay: 1000 });
  await row(app.dialog, 'Vitrine').click();
  await expect(app.dialog.getByRole('button', { name: 'Carregando' })).toBeDisabled();
  await app.dialog.getByRole('button', { name: 'Aplicar filtros' }).click();
  // The click on apply came while the spaces were still loading, so a count of 5 shows that the
  // dialog waited for them.
  await expect(returned).toHaveText('Vitrine 5');

  await page.getByRole('button', { name: 'Spaces' }).click();
  await expect(chosen(app.dialog)).toContainText('5/5 espaços selecionados');
  await app.dialog.getByRole('button', { name: 'Ver mais Vitrine' }).click();
  await row(app.dialog, 'Vitrine lateral').click();
  // One of five spaces was taken away, and the category stays ticked in part.
  await expect(row(app.dialog, 'Vitrine \\(4/5\\)')).toContainText('4/5 espaços selecionados');
  await app.checkAccess();

  server.next(SPACES, { status: 500 });
  await row(app.dialog, 'Entrada').click();
  await expect(app.dialog.getByRole('alert')).toBeVisible();
  await expect(row(app.dialog, 'Entrada')).toHaveAttribute('aria-pressed', 'false');
  await app.dialog.getByRole('button', { name: 'Tentar novamente' }).click();
  await row(app.dialog, 'Fachada').click();
  await app.dialog.getByRole('button', { name: 'Aplicar filtros' }).click();
  // Entrada counts 1 because the retry only lists its spaces. Had it ticked them too, the click on
  // Fachada would have removed that space.
  await expect(returned).toHaveText('Vitrine 4, Entrada 1');

  await page.getByRole('button', { name: 'Spaces' }).click();
  await app.dialog.getByRole('button', { name: 'Selecionar todos' }).click();
  await expect(app.dialog.getByText('Selecionados (9/9)')).toBeVisible();
  await app.dialog.getByRole('button', { name: 'Desmarcar todos' }).click();
  await expect(chosen(app.dialog)).toHaveCount(0);
  await row(app.dialog, 'Caixa').click();
  await app.dialog.getByRole('button', { name: 'Fechar' }).click();
  // Caixa was ticked just before, yet closing this way returns neither it nor the choice applied
  // earlier.
  await expect(returned).toHaveText('none');
});

test('a chosen category stays when its page is not loaded', async ({ app, page, server }) => {
  const open = () => page.getByRole('button', { name: 'Spaces' }).click();
  const apply = () => app.dialog.getByRole('button', { name: 'Aplicar filtros' }).click();
  await open();
  await row(app.dialog, 'Vitrine').click();
  await apply();
  await expect(page.getByRole('status')).toHaveText('Vitrine 5');

  const first = [{ categoryId: 900, nm_category: 'Estoque', totalSpace: 1 }];
  // Page one of two lists Estoque alone, and the 500 queued next meets page two, so Vitrine is on
  // no page that was loaded.
  server.next(CATEGORIES, { body: { data: first, total: 10, last_page: 2 } });
  server.next(CATEGORIES, { status: 500 });
  server.next(SPACES, { body: { data: [{ id: 901, nm_space: 'Prateleira' }], total: 1 } });
  await open();
  await row(app.dialog, 'Estoque').click();
  await apply();
  await expect(page.getByRole('status')).toHaveText('Estoque 1, Vitrine 5');
});

test.describe('on a phone', () => {
  test.use(PHONE);

  test('a choice outlives a search, and the way back keeps it', async ({ app, page, server }) => {
    await page.getByRole('button', { name: 'Spaces' }).tap();
    await app.dialog.getByRole('button', { name: 'Buscar' }).tap();
    await app.dialog.getByRole('textbox', { name: 'Espaço' }).fill('mesa');
    server.next(SPACES, { delay: 1000 });
    await row(app.dialog, 'Vitrine').tap();
    // The tap on the row took the focus from the field, and Enter has to reach the field to start
    // the search.
    await app.dialog.getByRole('textbox', { name: 'Espaço' }).focus();
    await page.keyboard.press('Enter');
    await expect(row(app.dialog, 'Vitrine')).toHaveCount(0);
    await expect(row(app.dialog, 'Mesas')).toBeVisible();
    await app.checkAccess();

    await app.dialog.getByRole('button', { name: 'Cancelar' }).tap();
    await expect(chosen(app.dialog)).toHaveText(/Vitrine/);
    // On a phone the way back hands over the choice without a click on apply.
    await app.dialog.getByRole('button', { name: 'Voltar' }).tap();
    await expect(page.getByRole('status')).toHaveText('Vitrine 5');
  });
});
