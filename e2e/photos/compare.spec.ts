import { chooseFiles } from '../support/files.ts';
import { expect, test } from '../support/test.ts';

test('a photo is compared with the instruction, and only a choice ends that', async ({ app, page }) => {
  await app.openWorkbench('drawing');
  const compare = () =>
    chooseFiles(
      page,
      () => app.top.getByRole('button', { name: 'Compare' }).click(),
      'server/files/photos/window-2.jpg',
    );
  await compare();
  await app.dialog.getByRole('button', { name: 'Esta é a sua foto' }).click();
  await expect(app.dialog.locator('photo-stage img').last()).toHaveAttribute('src', /^data:image\/jpeg/);
  await app.dialog.getByRole('button', { name: 'Fechar' }).click();
  await expect(app.dialog).toContainText('Esta é a orientação');
  await app.checkAccess();
  await page.goBack();
  await app.dialog.getByRole('button', { name: 'Enviar' }).click();
  await expect(app.top.locator('output')).toContainText('"action":"approved"');

  await compare();
  await app.dialog.getByRole('button', { name: 'Cancelar' }).click();
  await expect(app.top.locator('output')).toContainText('"action":"disapproved"');
});
