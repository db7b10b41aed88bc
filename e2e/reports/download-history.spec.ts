/*
 * Follows the download history from the list to the saved file, with a table on the desktop and
 * cards on a phone. The tests act through the page, and look into the server's own history for the
 * file they expect and into its log for what the list was asked. Answers queued with server.next
 * stand in for failures, so each has to be queued before the press that sends the request. The
 * pace of the server's history is slowed where a file has to be seen while it is being generated.
 */
import { readFileSync } from 'node:fs';
import type { Locator } from '@playwright/test';
import { downloadHistoryOf } from '../../server/company/reports/download-history.ts';
import type { GeneratedFile } from '../../server/company/reports/generated-file.ts';
import type { LocalServer } from '../../server/server.ts';
import { requestsTo } from '../support/requests.ts';
import { type App, expect, PHONE, test } from '../support/test.ts';

const LIST = 'GET /history/downloads';
const REGENERATE = 'POST /history/generateHistoryLink';

const historyOf = ({ world }: LocalServer) => downloadHistoryOf(world.networks[0]);

/** The administrator's newest file with that status. */
async function newest(server: LocalServer, status: GeneratedFile['status']): Promise<GeneratedFile> {
  // Takes the first match, so it counts on all() giving the newest files first.
  const files = await historyOf(server).all();
  return files.find((file) => file.status === status && file.user.roleParent === 'ADM')!;
}

/** What the list was asked with, without the number of its page. */
function asked(server: LocalServer): string[] {
  // The query is decoded to keep its commas readable, and the page is cut out:
  // 'sort=-created_at&page=3' becomes 'sort=-created_at'. Requests that differ only in their page
  // therefore look alike in the expected lists.
  return requestsTo(server, LIST).map(({ query }) =>
    decodeURIComponent(String(query)).replace(/&?page=\d+/, ''),
  );
}

const button = ({ top }: App, name: string): Locator => top.getByRole('button', { name, exact: true });

test.describe('on the desktop', () => {
  const rowsOf = ({ top }: App) => top.locator('tbody tr');

  test('the history is sorted, filtered and paged, and a ready file downloaded', async ({
    app,
    page,
    server,
  }) => {
    const rows = rowsOf(app);
    await app.open('admin');
    await page.getByRole('button', { name: 'Histórico de downloads' }).click();
    await app.see('DownloadHistoryPage');
    await expect(rows).toHaveCount(10);
    await button(app, '3').click();
    // The third page holds the remainder: 10 + 10 + 1 makes the 21 files that the phone test
    // counts as cards.
    await expect(rows).toHaveCount(1);

    await button(app, 'Pedido em').click();
    // Sorting from the third page has to lead back to the first, or the single row of page 3 would
    // stay in view.
    await expect(app.top.getByText('1 - 10')).toBeVisible();
    await expect(rows.first()).toContainText('Expirado');
    await button(app, 'Pedido em').click();
    await expect(rows.first()).toContainText(/Relatório de fotos.*Pronto/s);
    // The wait starts before the press, as a download that began earlier would be missed. The same
    // order is kept wherever a download is expected.
    const saving = page.waitForEvent('download');
    await rows.first().getByRole('button', { name: 'Baixar' }).click();
    const saved = await saving;
    const { id } = await newest(server, 'success');
    expect(saved.suggestedFilename()).toBe(`report_photos_${id}.pdf`);
    // Read as latin1, every byte becomes one character, so the binary part of the PDF cannot spoil
    // the text that is matched.
    expect(readFileSync(await saved.path(), 'latin1')).toMatch(/^%PDF/);

    await button(app, 'Status').first().click();
    await app.top.getByRole('checkbox', { name: 'Falhou' }).check();
    await app.top.getByRole('checkbox', { name: 'Expirado' }).check();
    await button(app, 'Tipo').click();
    await app.top.getByRole('checkbox', { name: 'Relatório de resultados' }).check();
    await button(app, 'Filtrar').click();
    await expect(rows).toHaveCount(4);
    await expect(rows.first()).toContainText(/Relatório de resultados.*Falhou/s);
    await app.top.getByRole('textbox', { name: 'Buscar por nome de usuário' }).fill('Ninguém');
    await page.keyboard.press('Enter');
    await expect(app.top).toContainText('Nenhum resultado');
    await app.checkAccess();
    await button(app, 'Limpar filtros').click();
    await expect(rows).toHaveCount(10);
    // One entry per request: opening, page 3, oldest first, newest first, the filter, the name,
    // and the cleared filter. Ticking boxes adds none, since only 'Filtrar' sends them.
    expect(asked(server)).toEqual([
      'sort=-created_at',
      'sort=-created_at',
      'sort=created_at',
      'sort=-created_at',
      'sort=-created_at&status=error,expired&type=report_result&search=',
      'sort=-created_at&status=error,expired&type=report_result&search=Ninguém',
      'sort=-created_at',
    ]);
  });

  test('a file that failed is generated again, and announced when it is ready', async ({
    app,
    page,
    server,
  }) => {
    const history = historyOf(server);
    // Long enough for the file to stay 'Gerando' until the test itself moves it on.
    history.pace.processing = 60_000;
    // Looked up before anything is pressed, because the file loses its 'error' status once it is
    // generated again. Its id is needed for the name of the download at the end.
    const file = await newest(server, 'error');
    await app.open('admin');
    await page.getByRole('button', { name: 'Histórico de downloads' }).click();
    const failed = rowsOf(app).filter({ hasText: 'Falhou' }).first();
    server.next(REGENERATE, { status: 500 });
    await failed.getByRole('button', { name: 'Gerar de novo' }).click();
    await app.notice.acknowledge('Não foi possível gerar o relatório');
    // An answer that gets lost is not reported as a failure, unlike the 500 before it: the user is
    // told that the report is on its way, and the row shows it.
    server.next(REGENERATE, { lost: true });
    await failed.getByRole('button', { name: 'Gerar de novo' }).click();
    await app.notice.acknowledge('Estamos gerando seu relatório');
    await expect(rowsOf(app).first()).toContainText('Gerando');
    await expect(rowsOf(app).first().getByRole('button', { name: 'Gerando…' })).toBeDisabled();

    await history.moveOn(file);
    await button(app, 'Voltar').click();
    await app.see('HomePage');
    const saving = page.waitForEvent('download');
    // One press does two things: it saves the file and opens the history, which the URL shows
    // afterwards.
    await page.getByRole('button', { name: 'Seu relatório está pronto!' }).click();
    expect((await saving).suggestedFilename()).toBe(`report_result_${file.id}.pdf`);
    await expect(page).toHaveURL(/DownloadHistoryPage$/);
    await button(app, 'Voltar').click();
    await app.see('HomePage');
  });

  test('a history that cannot be loaded is not taken for an empty one, and holds only the own files', async ({
    app,
    page,
    server,
  }) => {
    const entry = page.getByRole('button', { name: 'Histórico de downloads' });
    await app.open('aprovador');
    server.next(LIST, { status: 500 });
    await entry.click();
    await expect(app.top).toContainText('Histórico indisponível');
    // A 404 with an empty list means that there are no files, whereas the 500 above means that
    // nothing is known about them.
    server.next(LIST, { status: 404, body: { data: [] } });
    await button(app, 'Tentar novamente').click();
    await expect(app.top).toContainText('Nenhum download por aqui');
    await button(app, 'Voltar').click();
    await app.see('HomePage');
    await entry.click();
    // Both queued answers are used up by now, so this is the server's real list: three files for
    // this user, against 21 for the administrator.
    await expect(rowsOf(app)).toHaveCount(3);
  });
});

test.describe('on a phone', () => {
  test.use(PHONE);

  test('the list grows, is filtered in a dialog, and a card leads to what can be done', async ({
    app,
    page,
    server,
  }) => {
    historyOf(server).pace.processing = 60_000;
    const { top, dialog } = app;
    const cards = top.locator('pm-item-download-table');
    await app.open('admin');
    await app.goTo('DownloadHistoryPage');
    await app.see('DownloadHistoryPage');
    // The list grows when its last card comes into view, so one scroll may not be enough. The
    // short timeout ends a try early, and the next one scrolls to the card that is last by then.
    await expect(async () => {
      await cards.last().scrollIntoViewIfNeeded();
      await expect(cards).toHaveCount(21, { timeout: 500 });
    }).toPass();

    const toggle = (expanded: boolean) => top.getByRole('button', { name: 'Buscar', expanded });
    await toggle(false).click();
    // Left before the pause after which a text is searched for.
    await page.clock.pauseAt(Date.now() + 1000);
    await top.getByRole('textbox').fill('Ninguém');
    await toggle(true).click();
    await page.clock.resume();
    await toggle(false).click();
    // The clock runs again by now, and the text that was left unsearched must not come back.
    await expect(top.getByRole('textbox')).toHaveValue('');
    await toggle(true).click();

    await button(app, 'Filtros').click();
    await dialog.getByRole('switch', { name: 'Falhou' }).check();
    // Leaving the dialog drops the switch that was set: all 21 cards stay, and the switch is off
    // when the dialog opens again.
    await dialog.getByRole('button', { name: 'Voltar' }).click();
    await app.seeNoDialog();
    await expect(cards).toHaveCount(21);
    await button(app, 'Filtros').click();
    await expect(dialog.getByRole('switch', { name: 'Falhou' })).not.toBeChecked();
    await dialog.getByRole('switch', { name: 'Falhou' }).check();
    await dialog.getByRole('switch', { name: 'Gerando' }).check();
    await app.checkAccess();
    await dialog.getByRole('button', { name: 'Aplicar filtros' }).click();
    await expect(cards).toHaveCount(2);
    // The statuses don't follow the order of the switches: 'Falhou' was set first, yet
    // 'processing' precedes 'error'.
    expect(asked(server).at(-1)).toBe('sort=-created_at&status=processing,error&type=');

    await cards.first().getByRole('button').click();
    await expect(dialog).toContainText(/Relatório de resultados.*Falhou/s);
    await app.checkAccess();
    await dialog.getByRole('button', { name: 'Gerar de novo' }).click();
    await app.notice.acknowledge('Estamos gerando o arquivo de novo');
    // The card stays in the filtered list after its status changes, because 'Gerando' was chosen
    // along with 'Falhou'.
    await expect(cards.first()).toContainText('Gerando');
    await cards.first().getByRole('button').click();
    await expect(dialog.getByRole('button', { name: 'Gerando…' })).toBeDisabled();
  });
});
