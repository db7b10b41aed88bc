/*
 * Tries two pieces of the home page on a workbench, the guided tour and the choice of the results'
 * period, and reads the answer that each gives back from the output element.
 */
import { expect, onDesktopAndPhone, test } from '../support/test.ts';

onDesktopAndPhone(() => {
  test('the tour points at what its step names, and dims the page where there is nothing', async ({
    app,
    page,
  }) => {
    const box = page.locator('.detach-tour');
    const backdrop = page.locator('.background-tour');
    const press = (name: string) => app.dialog.getByRole('button', { name }).click();
    await app.openWorkbench('home');
    await app.top.getByRole('button', { name: 'resultados' }).click();
    await expect(app.top.getByRole('button', { pressed: true }).last()).toHaveText('resultados');

    await page.getByRole('button', { name: 'tour' }).click();
    await expect(app.dialog).toContainText('Temos novidades!');
    await expect(backdrop).toBeVisible();
    await app.checkAccess();

    await press('Passo 3');
    await expect(backdrop).toBeHidden();
    // Step 3 has a target, so the box lies over it in place of the backdrop; one pixel of
    // difference is allowed for rounding.
    const [shown, target] = [(await box.boundingBox())!, (await page.locator('.step3').boundingBox())!];
    for (const side of ['x', 'y', 'width', 'height'] as const)
      expect(Math.abs(shown[side] - target[side])).toBeLessThanOrEqual(1);

    await press('Passo 1');
    await press('Avançar');
    await expect(app.dialog).toContainText('Tudo em um só lugar');
    // The second step has nothing to point at, so the box goes away.
    await expect(box).toBeHidden();
    await press('Avançar');
    await press('Concluir');
    await expect(page.locator('output')).toHaveText('{"confirm":true}');
    await expect(page.locator('.tour')).toBeHidden();

    await page.getByRole('button', { name: 'tour' }).click();
    await press('Fechar');
    // Closing early answers with an empty object, where finishing gave confirm.
    await expect(page.locator('output')).toHaveText('{}');
  });

  test('the period of the results is the last 30 days until another is chosen', async ({ app, page }) => {
    // Months count from zero, so this is 20 March 2026. The clock is set before the page opens
    // because the expected dates depend on it.
    await page.clock.setFixedTime(new Date(2026, 2, 20, 15));
    await app.openWorkbench('home');
    const answerTo = async (...buttons: string[]) => {
      await app.top.getByRole('button', { name: 'period' }).click();
      for (const name of buttons) await app.dialog.getByRole('button', { name }).first().click();
      await app.seeNoDialog();
      return page.locator('output');
    };
    await expect(await answerTo('Quinzena', 'Aplicar filtros')).toHaveText(
      '["FORTNIGHT","2026-03-05","2026-03-20"]',
    );
    // Clearing drops the quarter and returns to the default of 30 days, 18 February to 20 March.
    await expect(await answerTo('Trimestre', 'Limpar filtros', 'Aplicar filtros')).toHaveText(
      '["MONTH","2026-02-18","2026-03-20"]',
    );
    // Leaving by Voltar discards the chosen week.
    await expect(await answerTo('Semana', 'Voltar')).toHaveText('nothing');
  });
});
