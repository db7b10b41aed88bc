/*
 * Presses the parts of single components in the workbench and reads what they report. The
 * workbench writes the latest event into one status element, so each press is followed by its own
 * expected text before the next one replaces it. The audio test follows the same element through
 * playing, restarting and pausing.
 */
import { expect, test } from './support/test.ts';

test.beforeEach(async ({ page, server, app }) => {
  await page.goto(`${server.address}/workbench/`);
  await app.top.getByRole('button', { name: 'components' }).click();
});

test('cards, headers and notices report what was pressed, and only that', async ({ app }) => {
  const heard = app.top.getByRole('status');
  const card = app.top.locator('card-listing').last();
  // `force` skips the check that the text itself receives the click, so the press may land on
  // whatever lies over it and still has to count for the card.
  await card.getByText('12/01 a 30/01').click({ force: true });
  await expect(heard).toHaveText('card Novo uniforme');
  await card.getByRole('button', { name: 'Mais opções' }).click();
  await expect(heard).toHaveText('options Novo uniforme');
  await card.getByRole('button', { name: 'Resultados' }).click();
  await expect(heard).toHaveText('footer Novo uniforme');
  await app.top.getByRole('button', { name: 'Voltar' }).click();
  await expect(heard).toHaveText('back');

  const box = app.top.locator('clue-box-modal', { hasText: 'Ver manual' });
  await box.getByRole('button', { name: 'Ver manual' }).click();
  await expect(heard).toHaveText('link manual');
  await box.getByRole('button', { name: 'Fechar' }).click();
  await expect(heard).toHaveText('closed');
  await expect(box).toBeHidden();

  await app.top.getByLabel('Dias').fill('12');
  const period = app.top.getByRole('button', { name: 'Últimos períodos' });
  await period.click();
  await expect(app.top.getByLabel('Dias')).toBeHidden();
  await period.click();
  // Folding the period away and opening it again must keep the 12 typed before.
  await expect(app.top.getByLabel('Dias')).toHaveValue('12');
  await app.checkAccess();
});

test('an audio goes on where the store left it, reports its position and can be heard again', async ({
  app,
}) => {
  const heard = app.top.getByRole('status');
  const card = app.top.locator('card-attached', { hasText: 'Recado da diretoria' });
  await expect(card.locator('time')).toHaveText(['00:02', '00:03']);
  await card.getByRole('button', { name: 'Ouvir' }).click();
  // Playing starts at the position shown first, 00:02, and not at the beginning.
  await expect(heard).toHaveText('audio at 2');
  await expect(card.getByRole('button', { name: 'Pausar' })).toBeVisible();
  await card.getByRole('button', { name: 'Ouvir de novo' }).click();
  await expect(heard).toHaveText('audio at 0');
  await card.getByRole('button', { name: 'Pausar' }).click();
  // `exact` is needed because "Ouvir de novo" contains the same word.
  await expect(card.getByRole('button', { name: 'Ouvir', exact: true })).toBeVisible();
  await expect(heard).not.toHaveText('audio at 0');
});
