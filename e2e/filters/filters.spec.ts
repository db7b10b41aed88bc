/*
 * Exercises the filters that choose manuals, one from a paged list or whole months at once, on a
 * workbench that shows the applied choice in its status element. Answers queued with `server.next`
 * for a route are used up in the order they were queued, which lets a test make one page late,
 * failing or short. Requests are read back from `server.received`, so a test can wait for one to
 * arrive before it queues the next answer or applies a filter.
 */
import { expect, PHONE, test } from '../support/test.ts';

const MANUALS = 'GET /report/manuals';
const MONTHS = 'GET /dash/manuals';
const ONE_PAGE = { total: 2, current_page: 1, last_page: 1 };

/** One whose photos nobody has judged yet cannot be chosen. */
function manual(id: number, name: string, evaluation = true): object {
  return {
    id,
    name,
    photo: null,
    start: '2026-03-02',
    end: '2026-03-20',
    endStore: '2026-03-18',
    evaluation,
  };
}

test.beforeEach(({ app }) => app.openWorkbench('filters'));

test('a manual is searched for, chosen and replaced', async ({ app, page, server }) => {
  const dialog = page.locator('ion-modal').first();
  const notice = app.notice.shown;
  const rows = dialog.locator('pm-list-item');
  const chosen = page.getByRole('status');
  await page.getByRole('button', { name: 'Manual' }).click();
  await expect(page.getByRole('dialog', { name: 'Manual' })).toBeVisible();
  await expect(rows).toHaveCount(15);
  await app.checkAccess();

  // The second page is still on its way when the search is answered.
  server.next(MANUALS, { delay: 1000 });
  // Has to be set up before the scroll, or the answer could pass unseen.
  const late = page.waitForResponse(/page=2/);
  await rows.last().scrollIntoViewIfNeeded();
  // The request must have reached the server before the next answer is queued, so that the delayed
  // one goes to page 2 and the short one to the search.
  await expect.poll(() => server.received.at(-1)?.query.get('page')).toBe('2');
  server.next(MANUALS, {
    body: { data: [manual(7, 'Sem fotos', false), manual(8, 'Natal')], meta: ONE_PAGE },
  });
  await dialog.getByRole('textbox', { name: 'Nome do manual' }).fill('a');
  await page.keyboard.press('Enter');
  await expect(dialog.getByText('Selecionado (0/2)')).toBeVisible();
  expect(server.received.at(-1)?.query.get('name')).toBe('a');
  // Only after the late page has arrived does the count of 2 prove that it was not added to the
  // search result.
  await late;
  await expect(rows).toHaveCount(2);

  await rows.first().click();
  await expect(notice).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(notice).toBeHidden();
  await rows.last().click();
  await expect(rows.getByRole('button', { pressed: true })).toHaveText(/^\s*Natal/);
  await dialog.getByRole('button', { name: 'Aplicar filtros' }).click();
  await expect(dialog).toBeHidden();
  await expect(page.getByRole('button', { name: 'Manual' })).toBeFocused();
  await expect(chosen).toHaveText(/^Natal/);

  // Another one is taken only after a question.
  const replace = async (answer: string) => {
    await page.getByRole('button', { name: 'Manual' }).click();
    await rows.nth(14).click();
    await dialog.getByRole('button', { name: 'Aplicar filtros' }).click();
    await expect(notice).toContainText('Quer continuar?');
    await notice.getByRole('button', { name: answer, exact: true }).click();
    await expect(notice).toBeHidden();
  };
  await replace('Não, voltar');
  await expect(dialog.getByText('Selecionado (1/')).toBeVisible();
  await dialog.getByRole('button', { name: 'Fechar' }).click();
  await expect(chosen).toHaveText(/^Natal/);
  await replace('Trocar');
  await expect(dialog).toBeHidden();
  await expect(chosen).not.toHaveText(/^Natal/);
});

/** One page of the dashboard's manuals, by month: `{ '2026-03': [1, 2] }`. */
function months(page: number, ids: Readonly<Record<string, readonly number[]>>): object {
  const data = Object.entries(ids).map(([month, manuals]) => [
    month,
    { month: `${month}-01`, manuals: manuals.map((id) => manual(id, `Manual ${id}`)) },
  ]);
  // Counts the ids of this page alone. The two pages below have three each, and the dialog is
  // expected to show 6.
  const total = Object.values(ids).flat().length;
  return { data: Object.fromEntries(data), meta: { total, current_page: page, last_page: 2 } };
}

function daysAsked(query: URLSearchParams): number {
  // A missing date becomes NaN, which never equals 7, so a poll keeps waiting. From 3 to 10 March
  // is 604,800,000 ms, or 7 days.
  const [first, last] = ['startDate', 'endDate'].map((name) => Date.parse(query.get(name) ?? ''));
  return (last - first) / 86_400_000;
}

test('months of manuals are chosen with one tap, with those that arrive later', async ({
  app,
  page,
  server,
}) => {
  const { dialog } = app;
  const chosen = page.getByRole('status');
  // Anchored at the start, so that 'março de 2026' does not also match the button 'Ver mais março
  // de 2026'.
  const month = (name: string) => dialog.getByRole('button', { name: new RegExp(`^\\s*${name}`, 'i') });
  const apply = () => dialog.getByRole('button', { name: 'Aplicar filtros' }).click();
  // First page, failed second page, and the answer to the retry, in that order.
  server.next(MONTHS, { body: months(1, { '2026-03': [1, 2], '2026-02': [3] }) });
  server.next(MONTHS, { status: 500 });
  server.next(MONTHS, { body: months(2, { '2026-02': [4, 5], '2026-01': [6] }) });
  await page.getByRole('button', { name: 'By month' }).click();
  // February holds just manual 3 at this point. The month stays chosen, so 4 and 5 join it when
  // the second page arrives: 3/3, and with manual 2 from March 4 of 6.
  await month('fevereiro de 2026').click();
  await dialog.getByRole('button', { name: 'Ver mais março de 2026' }).click();
  await month('Manual 2').click();
  await expect(month('março de 2026')).toContainText('1/2 manual');
  await dialog.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(month('fevereiro de 2026')).toContainText('3/3 manuais');
  await expect(dialog.getByText('Selecionados (4/6)')).toBeVisible();
  await app.checkAccess();
  await apply();
  // The ids follow the order of choice, with the late ones last, while the months follow that of
  // the list.
  await expect(chosen).toHaveText('3, 2, 4, 5 of março de 2026, fevereiro de 2026');

  // What was chosen before is not marked, and is dropped only on demand.
  await page.getByRole('button', { name: 'By month' }).click();
  await expect(dialog.getByText('Selecionado (0/')).toBeVisible();
  await dialog.getByRole('button', { name: 'Voltar' }).click();
  await expect(chosen).toHaveText(/^3/);
  await page.getByRole('button', { name: 'By month' }).click();
  await dialog.getByRole('button', { name: 'Período' }).click();
  await dialog.getByRole('button', { name: 'Semana' }).click();
  // Waits for the week's request, so that the filter is applied to the new period and not the old.
  await expect.poll(() => daysAsked(server.received.at(-1)!.query)).toBe(7);
  await apply();
  await expect(chosen).toHaveText('none');
});

test.describe('on a phone', () => {
  test.use(PHONE);

  test('the manuals of another period are listed, and the choice stays until one is taken', async ({
    app,
    page,
    server,
  }) => {
    const chosen = page.getByRole('status');
    const apply = () => app.dialog.getByRole('button', { name: 'Aplicar filtros' }).click();
    await page.getByRole('button', { name: 'Manual' }).click();
    await app.dialog.locator('pm-list-item').nth(14).click();
    await apply();
    await expect(chosen).not.toHaveText('none');
    const before = await chosen.innerText();

    await page.getByRole('button', { name: 'Manual' }).click();
    await app.dialog.getByRole('button', { name: 'Período' }).click();
    await app.dialog.getByRole('button', { name: 'Semana' }).click();
    await expect.poll(() => daysAsked(server.received.at(-1)!.query)).toBe(7);
    await expect(app.dialog.getByText('Selecionado (0/')).toBeVisible();
    // Applied with nothing chosen, this filter keeps the old choice, where the one by month gives
    // 'none'.
    await apply();
    await app.seeNoDialog();
    await expect(chosen).toHaveText(before);
  });

  test('a page that fails is asked for again, and leaving takes a second press', async ({
    app,
    page,
    server,
  }) => {
    server.next(MANUALS, { status: 500 });
    await page.getByRole('button', { name: 'Manual' }).click();
    await app.dialog.getByRole('button', { name: 'Tentar novamente' }).click();
    await expect(app.dialog.locator('pm-list-item')).toHaveCount(15);

    server.next(MANUALS, { status: 500 });
    await app.dialog.locator('pm-list-item').last().scrollIntoViewIfNeeded();
    await app.dialog.getByRole('button', { name: 'Tentar novamente' }).click();
    await expect(app.dialog.locator('pm-list-item')).not.toHaveCount(15);
    await app.checkAccess();

    await page.goBack();
    await expect(app.dialog).toBeVisible();
    await page.goBack();
    await app.seeNoDialog();
  });
});
