import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import { expect, PHONE, test } from '../support/test.ts';

const FAVORITE = 'PUT /evidences/:id/favorite';

/** A PNG picture of that size. */
async function picture(page: Page, width: number, height: number): Promise<Buffer> {
  const data = await page.evaluate(
    ([width, height]) => {
      const canvas = Object.assign(document.createElement('canvas'), { width, height });
      canvas.getContext('2d')!.fillRect(0, 0, 1, 1);
      return canvas.toDataURL('image/png').split(',')[1];
    },
    [width, height],
  );
  return Buffer.from(data, 'base64');
}

test.beforeEach(({ app }) => app.openWorkbench('photos'));

test('a series is looked through, with captions, information, favourites and a download', async ({
  app,
  page,
  server,
}) => {
  const control = (name: string) => app.dialog.getByRole('button', { name });
  await app.top.getByRole('button', { name: 'A series' }).click();
  // The second picture, which has no caption and was measured.
  await expect(app.dialog.getByText('-', { exact: true })).toBeVisible();
  await control('Informações').click();
  await expect(app.dialog.getByText('900 × 1200')).toBeVisible();
  await app.checkAccess();

  server.next(FAVORITE, { status: 500 });
  await control('Remover dos favoritos').click();
  await expect(app.dialog.getByRole('heading', { name: 'Ops!' })).toBeVisible();
  await control('Fechar').click();
  server.next(FAVORITE, { body: { data: true }, delay: 300 });
  await control('Remover dos favoritos').dblclick();
  await page.keyboard.press('ArrowLeft');
  await expect(app.dialog.getByText('Aprovada')).toBeVisible();
  await page.keyboard.press('ArrowRight');
  await expect(control('Favoritar')).toBeVisible();
  expect(server.received.filter(({ endpoint }) => endpoint === FAVORITE).at(-1)?.path).toContain('/42/');

  await page.keyboard.press('ArrowLeft');
  await control('Informações').click();
  const caption = app.dialog.locator('header').getByText('Monte a vitrine');
  expect((await caption.textContent())?.endsWith('...')).toBe(true);
  await control('Ver mais').click();
  await expect(app.dialog.getByText(/de frente para a rua\.\s*$/)).toBeVisible();
  await control('Fechar').click();

  const download = page.waitForEvent('download');
  await control('Baixar foto').click();
  const file = await download;
  expect(file.suggestedFilename()).toBe('41.jpg');
  expect(readFileSync(await file.path())).toEqual(readFileSync('server/files/photos/window-1.jpg'));

  await page.goBack();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(app.top.getByRole('heading', { name: 'Workbench' })).toBeVisible();
});

test('a photo that does not load says so', async ({ app, page }) => {
  await page.route('**/photos/*', (route) => route.fulfill({ contentType: 'image/jpeg', body: 'text' }));
  await app.top.getByRole('button', { name: 'A series' }).click();
  await expect(app.dialog.getByText('Não foi possível carregar a foto.').nth(1)).toBeInViewport();
});

test('a photo is made small enough to send, and what is no picture is refused', async ({ app, page }) => {
  for (const [label, width, height, result] of [
    ['Reduce a photo', 3200, 2400, 'data:image/jpeg 1600 × 1200'],
    ['Reduce a photo', 849, 449, 'data:image/png; 849 × 449'],
    ['Reduce a photo', 849, 450, 'data:image/jpeg 849 × 450'],
    ['Convert a photo', 300, 200, 'data:image/jpeg 300 × 200'],
  ] as const) {
    const buffer = await picture(page, width, height);
    await app.top.getByLabel(label).setInputFiles({ name: 'photo.png', mimeType: 'image/png', buffer });
    await expect(app.top.locator('figcaption')).toHaveText(result);
  }

  await app.top
    .getByLabel('Reduce a photo')
    .setInputFiles({ name: 'photo', mimeType: 'image/jpeg', buffer: Buffer.from('text') });
  await expect(app.top.getByRole('alert')).toHaveText('This is no picture');
});

test.describe('on a phone', () => {
  test.use(PHONE);

  test('a photo is chosen from the library, and the viewer tells of a picture in a dialog', async ({
    app,
    page,
  }) => {
    const chooser = page.waitForEvent('filechooser');
    await app.top.getByRole('button', { name: 'Choose a photo' }).click();
    await (await chooser).setFiles('server/files/photos/window-1.jpg');
    await expect(app.top.locator('figcaption')).toHaveText('data:image/jpeg 1200 × 900');

    await app.top.getByRole('button', { name: 'A series' }).tap();
    await app.dialog.getByRole('button', { name: 'Informações' }).tap();
    await expect(app.dialog.getByRole('heading', { name: 'Orientações' })).toBeVisible();
    await page.goBack();
    await expect(app.dialog.getByRole('button', { name: 'Próxima foto' })).toBeVisible();
  });
});
