/*
 * Presses, plays, picks and types in the components of one workbench page, and reads the outcome
 * where the page shows what a component handed over: a status line for events, a pre element for
 * the editor's markup. The status holds the latest report only, so a press is checked before the
 * next one follows. Within a test, later steps build on the state that earlier ones left.
 */
import { expect, test } from '../support/test.ts';

test.beforeEach(({ app }) => app.openWorkbench('components'));

test('cards, headers and notices report what was pressed, and only that', async ({ app }) => {
  const heard = app.top.getByRole('status');
  const card = app.top.locator('card-listing').last();
  // Forced, so the click goes to this spot without the check that the text itself would receive
  // it.
  await card.getByText('12/01 a 30/01').click({ force: true });
  await expect(heard).toHaveText('card Novo uniforme');
  await card.getByRole('button', { name: 'Mais opções' }).click();
  // A press that went on to the card around the button would replace this report with "card Novo
  // uniforme".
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
  // Folding the period away hides the field, and unfolding it must bring back the 12 typed before.
  await period.click();
  await expect(app.top.getByLabel('Dias')).toBeHidden();
  await period.click();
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
  // The stored position of 2 seconds, shown as 00:02, is where playing begins; starting from the
  // front would report 0.
  await expect(heard).toHaveText('audio at 2');
  await expect(card.getByRole('button', { name: 'Pausar' })).toBeVisible();
  await card.getByRole('button', { name: 'Ouvir de novo' }).click();
  await expect(heard).toHaveText('audio at 0');
  await card.getByRole('button', { name: 'Pausar' }).click();
  // Without exact, the name would also match "Ouvir de novo".
  await expect(card.getByRole('button', { name: 'Ouvir', exact: true })).toBeVisible();
  await expect(heard).not.toHaveText('audio at 0');
});

test('a time is picked or typed within its range', async ({ app, page }) => {
  const { dialog, top } = app;
  const ask = () => top.getByRole('button', { name: 'Ask for a time from 14:20 to 17:30' }).click();
  const pick = (label: string) => dialog.getByRole('button', { name: label, exact: true }).click();
  const hour = dialog.getByLabel('hora', { exact: true });
  const minute = dialog.getByLabel('minuto', { exact: true });
  const heard = top.getByRole('status');

  await ask();
  await expect(hour).toHaveValue('14');
  await expect(minute).toHaveValue('20');
  await app.checkAccess();
  await pick('17');
  // At hour 17 the buttons end at 15, while 17:30 can still be typed, as the next round shows.
  await expect(dialog.getByRole('group', { name: 'minutos' }).getByRole('button')).toHaveText(['00', '15']);
  await pick('15');
  await pick('Confirmar');
  await expect(heard).toHaveText('time 17:15');

  await ask();
  await hour.click();
  // A click empties the field for typing, and leaving it without typing restores the 14.
  await expect(hour).toHaveValue('');
  await minute.click();
  await expect(hour).toHaveValue('14');
  // What is typed here and in the hour, x4e5 and 30, makes no valid time. It ends as 17:30, the
  // last time of the range.
  await page.keyboard.type('x4e5');
  await hour.click();
  await page.keyboard.type('30');
  await pick('Confirmar');
  await expect(heard).toHaveText('time 17:30');

  await ask();
  await pick('Fechar');
  // Closing hands over null, not the time confirmed before.
  await expect(heard).toHaveText('time null');
});

test('a text is edited with its formatting, and each change is handed over whole', async ({ app, page }) => {
  const { top } = app;
  const text = top.getByRole('textbox', { name: 'Mensagem' });
  const press = (name: string) => top.getByRole('button', { name, exact: true }).click();
  const markup = top.locator('pre');
  // The list behind the first paragraph, which none of the edits may touch.
  const end = '<ul><li>Vitrine</li><li>Caixa</li></ul>';

  await press('Open or close the editor');
  await text.focus();
  await page.keyboard.press('Control+Home');
  await press('H1');
  await expect(top.getByRole('button', { name: 'H1' })).toHaveAttribute('aria-pressed', 'true');
  // The heading takes in the whole first paragraph, with its bold and coloured words, and stops
  // before the list.
  await expect(markup).toHaveText(/^<h1>Olá, <strong>equipe<.*<span style="color.*>prazo<.*<\/h1><ul>/);
  await press('H1');
  // The selected line is replaced by the typing, and the bold pressed in between applies only to
  // what is typed after it. The markup holds the & in its escaped form.
  await page.keyboard.press('Shift+End');
  await page.keyboard.type('Atenção & ');
  await press('Negrito');
  await page.keyboard.type('já');
  await expect(markup).toHaveText(`<p>Atenção &amp; <strong>já</strong></p>${end}`);

  await page.keyboard.press('Shift+Home');
  await press('Link');
  await page.getByRole('textbox', { name: 'Endereço do link' }).fill('pelomar.example/@prazo');
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expect(markup).toContainText('<a href="https://pelomar.example/@prazo">Atenção');
  // Clearing takes off the bold but keeps the link.
  await press('Limpar formatação');
  await expect(markup).toHaveText(
    `<p><a href="https://pelomar.example/@prazo">Atenção &amp; já</a></p>${end}`,
  );
  await press('Desfazer');
  await expect(markup).toContainText('<strong>');
  await press('Refazer');
  await app.checkAccess();

  // Closed and opened again, the editor must come back with the text as last edited.
  await press('Open or close the editor');
  await press('Open or close the editor');
  await expect(text).toHaveText('Atenção & jáVitrineCaixa');

  await text.press('Control+End');
  await page.keyboard.press('Shift+Enter');
  await page.keyboard.type('Entrada');
  // The line break has to part Caixa from Entrada. The six are Atenção, &, já, Vitrine, Caixa and
  // Entrada; joined, the last two would make it five.
  await expect(top.locator('pm-text-editor .words')).toContainText('6');
});
