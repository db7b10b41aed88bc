/*
 * Follows a store's photo from the gallery through its comparison with the instruction to the
 * state of waiting for approval. The manual is published directly in the server's world, so the
 * test can begin at the task.
 */
import { readFileSync } from 'node:fs';
import { chooseFiles } from '../support/files.ts';
import { draft } from '../support/manuals.ts';
import { STORE_PHOTO, TaskPage } from '../support/task-page.ts';
import { expect, test } from '../support/test.ts';

test('a photo is compared with the instruction, full screen too, and the back button does not drop it', async ({
  app,
  page,
  server,
}) => {
  const [network] = server.world.networks;
  const { manuals, manual } = draft(network);
  manuals.publish(manual);
  const tasks = new TaskPage(app);
  await tasks.openAsStore(manual.executions.get(network.stores[0].id)!);
  await tasks.answerButton.click();
  await chooseFiles(page, () => tasks.button('Escolher da galeria').click(), STORE_PHOTO);

  // The viewer must show exactly the bytes of the chosen file.
  const photo = `data:image/jpeg;base64,${readFileSync(STORE_PHOTO, 'base64')}`;
  await app.dialog.getByRole('button', { name: 'Esta é a sua foto' }).click();
  await expect(app.dialog.locator('photo-stage img').last()).toHaveAttribute('src', photo);
  await app.dialog.getByRole('button', { name: 'Fechar' }).click();
  await expect(app.dialog).toContainText('Esta é a orientação');
  await app.checkAccess();
  // Going back must leave the comparison open, or endComparison would have nothing to end.
  await page.goBack();
  await tasks.endComparison();
  await tasks.seeState('Aguardando aprovação');
});
