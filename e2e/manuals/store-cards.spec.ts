/*
 * Opens the cards about a manual from a workbench page, leaves them by a button, a click on the
 * card or the browser's way back, and reads the result that each hands over as JSON from the
 * page's `output` element.
 */
import { expect, test } from '../support/test.ts';

test('the cards about a manual say what their opener gave them, and tell how they were left', async ({
  app,
  page,
}) => {
  const open = async (name: string, text: string | RegExp) => {
    await app.top.getByRole('button', { name }).click();
    await expect(app.dialog).toContainText(text);
    await app.checkAccess();
  };
  const press = (name: string) => app.dialog.getByRole('button', { name }).click();
  const answer = app.top.locator('output');
  await app.openWorkbench('execution');

  await open('send, as a store', 'você concluiu o manual!');
  // Going back does not close this card, for its heading is measured right afterwards.
  await page.goBack();
  // Anywhere on the card is its button.
  const { x, y } = (await app.dialog.getByRole('heading').boundingBox())!;
  await page.mouse.click(x + 10, y + 10);
  await expect(answer).toHaveText('{"sendManual":true}');
  await open('send, as an approver', 'você terminou a avaliação!');
  await press('Fechar');
  await expect(answer).toHaveText('{"sendManual":false}');

  // The tag and the ampersand in the name must appear as they were typed, not as markup.
  await open('deadline near', /O prazo está acabando.*Natal <em> família & amigos.*2h 30m/);
  await press('Fazer agora');
  await expect(answer).toHaveText('{"confirm":true}');
  await open('deadline passed', /O prazo terminou.*-1h -30m/);
  await page.goBack();
  await expect(answer).toHaveText('{}');
});
