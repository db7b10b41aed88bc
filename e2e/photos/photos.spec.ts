/*
 * Tries out the photo viewer, the choosing of photos and files, and downloads, all from a
 * workbench page with a button for each case. Pictures of a wanted size are made in the browser
 * and handed to the file chooser. What the app made of them is read from the captions, which give
 * the start of the data URL and the size in pixels. The step that opens the chooser is passed
 * along as a function, so it runs within chooseFiles and not before it.
 */
import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import { chooseFiles, type SentFile } from '../support/files.ts';
import { requestsTo } from '../support/requests.ts';
import { expect, PHONE, test } from '../support/test.ts';

const GALLERY = 'Escolher da galeria';
const FAVORITE = 'PUT /evidences/:id/favorite';

/** A PNG picture of that size. */
async function picture(page: Page, width: number, height: number): Promise<SentFile> {
  // The size travels as one array, since evaluate hands a single argument to the page.
  const data = await page.evaluate(
    ([width, height]) => {
      const canvas = Object.assign(document.createElement('canvas'), { width, height });
      canvas.getContext('2d')!.fillRect(0, 0, 1, 1);
      // Leaves out what stands before the comma of the data URL. The rest is base64, which Buffer
      // decodes below.
      return canvas.toDataURL('image/png').split(',')[1];
    },
    [width, height],
  );
  return { name: 'foto.png', mimeType: 'image/png', buffer: Buffer.from(data, 'base64') };
}

test.beforeEach(({ app }) => app.openWorkbench('photos'));

test('a series is looked through, with captions, information, favourites and a download', async ({
  app,
  page,
  server,
}) => {
  // Looks the button up in the dialog at each use, so the same helper serves the viewer and the
  // message above it.
  const control = (name: string) => app.dialog.getByRole('button', { name });
  await app.top.getByRole('button', { name: 'A series' }).click();
  // The second picture, which has no caption and was measured.
  await expect(app.dialog.getByText('-', { exact: true })).toBeVisible();
  await control('Informações').click();
  await expect(app.dialog.getByText('900 × 1200')).toBeVisible();
  await app.checkAccess();

  // After the refusal the button must still offer to remove, as it is pressed again under that
  // name.
  server.next(FAVORITE, { status: 500 });
  await control('Remover dos favoritos').click();
  await expect(app.dialog.getByRole('heading', { name: 'Ops!' })).toBeVisible();
  await control('Fechar').click();
  // The delay leaves time to turn to the other picture while the answer is on its way. The change
  // must land on the picture that was pressed, and a double click must not switch it back.
  server.next(FAVORITE, { body: { data: true }, delay: 300 });
  await control('Remover dos favoritos').dblclick();
  await page.keyboard.press('ArrowLeft');
  await expect(app.dialog.getByText('Aprovada')).toBeVisible();
  await page.keyboard.press('ArrowRight');
  await expect(control('Favoritar')).toBeVisible();
  // The last request names 42, the second picture, although the viewer had turned to the first.
  expect(requestsTo(server, FAVORITE).at(-1)?.path).toContain('/42/');

  await page.keyboard.press('ArrowLeft');
  await control('Informações').click();
  const caption = app.dialog.locator('header').getByText('Monte a vitrine');
  // A long caption is cut and ends in dots until 'Ver mais' brings out its last words.
  expect((await caption.textContent())?.endsWith('...')).toBe(true);
  await control('Ver mais').click();
  await expect(app.dialog.getByText(/de frente para a rua\.\s*$/)).toBeVisible();
  await control('Fechar').click();

  // Waits from before the click, as a download event that came earlier would be missed.
  const download = page.waitForEvent('download');
  await control('Baixar foto').click();
  const file = await download;
  expect(file.suggestedFilename()).toBe('41.jpg');
  // The download has the same bytes as the server's file, so it was not encoded again on the way.
  expect(readFileSync(await file.path())).toEqual(readFileSync('server/files/photos/window-1.jpg'));

  await page.goBack();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(app.top.getByRole('heading', { name: 'Workbench' })).toBeVisible();
});

test('a photo that does not load says so', async ({ app, page }) => {
  // The request succeeds and claims to be a JPEG, but its body is text. The failure thus arises in
  // decoding and not in the network.
  await page.route('**/photos/*', (route) => route.fulfill({ contentType: 'image/jpeg', body: 'text' }));
  await app.top.getByRole('button', { name: 'A series' }).click();
  // The series opens at its second picture, hence the second of the messages.
  await expect(app.dialog.getByText('Não foi possível carregar a foto.').nth(1)).toBeInViewport();
});

test('a photo is made small enough to send, unless it is wanted as it is', async ({ app, page }) => {
  // The first case is halved to 1600 × 1200, the second is not enlarged but still becomes a JPEG,
  // and the third keeps type and size. Both prefixes are 15 characters long, which is why the one
  // for PNG includes the semicolon.
  for (const [button, width, height, result] of [
    ['Choose a photo', 3200, 2400, 'data:image/jpeg 1600 × 1200'],
    ['Choose a photo', 300, 200, 'data:image/jpeg 300 × 200'],
    ['Unchanged', 3200, 2400, 'data:image/png; 3200 × 2400'],
  ] as const) {
    await app.top.getByRole('button', { name: button }).click();
    await expect(app.sheet.entries).toHaveText([GALLERY, 'Cancelar']);
    await chooseFiles(page, () => app.sheet.choose(GALLERY), await picture(page, width, height));
    await expect(app.top.locator('figcaption')).toHaveText(result);
  }
});

test('of several files, what is no picture is left out and told, and too many are refused', async ({
  app,
  page,
}) => {
  // Name and type both claim a JPEG. What gives the file away is its content.
  const text = { name: 'nota.jpg', mimeType: 'image/jpeg', buffer: Buffer.from('text') };
  const [wide, high] = [await picture(page, 20, 10), await picture(page, 10, 20)];
  const choose = () => app.sheet.choose(GALLERY);
  await app.top.getByRole('button', { name: 'Up to three' }).click();
  await chooseFiles(page, choose, [wide, text, high]);
  await app.notice.acknowledge('Arquivo não aceito');
  await expect(app.top.locator('figcaption')).toHaveText([/20 × 10/, /10 × 20/]);

  await app.top.getByRole('button', { name: 'Up to three' }).click();
  // Four files exceed the limit of three, and none of them is taken, not even the first three. The
  // captions of the earlier choice are gone too.
  await chooseFiles(page, choose, [wide, high, wide, high]);
  await app.notice.acknowledge('mais arquivos');
  await expect(app.top.locator('figcaption')).toHaveCount(0);
});

test('a file of another type is refused, and the same file can be chosen again', async ({ app, page }) => {
  const choose = () => app.top.getByRole('button', { name: 'Choose a spreadsheet' }).click();
  const file = (name: string) => ({
    name,
    mimeType: 'application/octet-stream',
    buffer: Buffer.from('lojas!'),
  });
  // The second round picks both files again, which must work after an accepted file as well as
  // after a refused one. The ending in capitals counts as a spreadsheet.
  for (let time = 0; time < 2; time++) {
    await chooseFiles(page, choose, file('Lojas.XLSX'));
    await expect(app.top.getByLabel('File', { exact: true })).toHaveText(
      `Lojas.XLSX, 6 bytes, ${btoa('lojas!')}`,
    );
    await chooseFiles(page, choose, file('lojas.<b>'));
    // The ending looks like markup and must appear in the message letter by letter.
    await app.notice.acknowledge('Arquivo não aceito (.<b>)');
  }
});

test('a generated file is saved without a window, which not every browser opens then', async ({
  app,
  page,
}) => {
  const download = page.waitForEvent('download');
  await app.top.getByRole('button', { name: 'A generated file' }).click();
  expect((await download).suggestedFilename()).toBe('7.xlsx');
});

test.describe('on a phone', () => {
  test.use(PHONE);

  test('a photo is chosen from the library or taken, and the viewer tells of a picture in a dialog', async ({
    app,
    page,
  }) => {
    const photo = await picture(page, 3200, 2400);
    await app.top.getByRole('button', { name: 'Unchanged' }).tap();
    await chooseFiles(page, () => app.sheet.choose(GALLERY), photo);
    // On a phone the library yields a reduced JPEG even here, where the desktop test above gets
    // the PNG in full size. The same picture taken with the camera below keeps its 3200 × 2400.
    await expect(app.top.locator('figcaption')).toHaveText('data:image/jpeg 1600 × 1200');

    await app.top.getByRole('button', { name: 'Camera only' }).tap();
    await expect(app.sheet.entries).toHaveText(['Tirar foto', 'Cancelar']);
    await chooseFiles(page, () => app.sheet.choose('Tirar foto'), photo);
    await expect(app.top.locator('figcaption')).toHaveText('data:image/jpeg 3200 × 2400');

    await app.top.getByRole('button', { name: 'A series' }).tap();
    await app.dialog.getByRole('button', { name: 'Informações' }).tap();
    await expect(app.dialog.getByRole('heading', { name: 'Orientações' })).toBeVisible();
    // Closes the information and nothing else: the viewer beneath still offers the next photo.
    await page.goBack();
    await expect(app.dialog.getByRole('button', { name: 'Próxima foto' })).toBeVisible();
  });
});
