/*
 * Checks the older ranking report against the figures that the server gives for the same period.
 * The test reads the filters from the page's own request, asks the API again with them, and
 * expects the answers as the page writes them. It then goes through the reasons, the spaces or the
 * export, and the sorted ranking of stores. At the end several requests fail together, and the
 * report has to close with a single notice.
 */
import type { DashParameters, FilterData } from '../../src/interfaces/dashboard/filter-data.ts';
import type { IndicatorsSummary } from '../../src/interfaces/dashboard/indicators-summary.ts';
import type { ReasonShareAnswer } from '../../src/interfaces/dashboard/reason-share.ts';
import { Api } from '../support/api.ts';
import { fetchSheet } from '../support/spreadsheets.ts';
import { expect, onDesktopAndPhone, test } from '../support/test.ts';

const QUALITY = 'POST /indicatorsStores/getQuality';

onDesktopAndPhone(() => {
  test('the older report agrees with the indicators, ranks the stores, and closes once when the server fails', async ({
    app,
    page,
    server,
    isMobile,
  }) => {
    const { top, dialog } = app;
    // The page writes numbers in the Brazilian way, so 87.5 is expected as '87,5%'.
    const written = (percent: number) => `${percent.toLocaleString('pt-br')}%`;
    // Row 0 is the header, which is why the checks below read row 1 and add 1 to their counts.
    const figures = (name: string) => page.getByRole('table', { name }).getByRole('row');
    await app.openWorkbench('dashboard');
    await top.getByRole('button', { name: 'Ranking report' }).click();
    // The first 'Aplicar filtros' confirms the period and the second the filters as a whole.
    for (const name of ['Período', 'Semestre', 'Aplicar filtros', 'Aplicar filtros']) {
      await dialog.getByRole('button', { name, exact: true }).click();
    }
    await app.see('RankingPage');

    const office = await Api.signIn(server, 'admin');
    // Taking the dates from the request the page sent avoids working out the half-year here, where
    // it could differ from the page's.
    const { filters } = server.received.findLast(({ endpoint }) => endpoint === QUALITY)!.body as {
      filters: FilterData;
    };
    const asked: DashParameters = { start: filters.startDate, end: filters.endDate, profile: 'store' };
    const { quality, resume, progress, execution } = await office.data<IndicatorsSummary>(
      'POST',
      '/indicatorsStores/resume',
      asked,
    );
    await expect(top.getByText(written(quality.value), { exact: true })).toBeVisible();
    await expect(top.getByText(written(execution.percentTaskDoneOntime), { exact: true })).toBeVisible();
    await expect(figures('Resumo').nth(1)).toContainText(written(resume.percentDone));
    await expect(figures('Andamento das lojas').nth(1)).toContainText(written(progress.percentApprove));

    const reasons = await office.answer<ReasonShareAnswer>('POST', '/indicatorsStores/reason', {
      ...asked,
      type: 'RP',
    });
    // The page shows the first three reasons; the dialog opened next has to list as many as the
    // server's total.
    await expect(figures('Motivos de reprovação')).toHaveCount(1 + 3);
    await top.getByRole('button', { name: 'Ver todos os motivos' }).last().click();
    const all = dialog.getByRole('table').getByRole('row');
    await expect(all).toHaveCount(1 + reasons.meta.total);
    await expect(all.nth(1)).toHaveText(`${reasons.data[0].name}${reasons.data[0].subtotalTask}`);
    await app.checkAccess();
    await dialog.getByRole('button', { name: 'Fechar' }).click();
    if (isMobile) {
      await top.getByRole('button', { name: 'Qualidade por espaço' }).click();
      await expect(dialog.getByRole('columnheader', { name: 'Aprovadas' })).toBeAttached();
      await dialog.getByRole('button', { name: 'Fechar' }).click();
    } else {
      // The wait and the click start together, so the request for the sheet cannot go out before
      // someone is listening.
      const [sheet] = await Promise.all([
        page.waitForRequest(/\.xlsx/),
        top.getByRole('button', { name: 'Exportar' }).click(),
      ]);
      // The cell holds the bare number with a decimal point and no percent sign, unlike the text
      // on the page.
      expect((await fetchSheet(sheet.url())).flat()).toContain(`${quality.value}`);
    }

    await app.chooseTab('Ranking');
    // The summary row stands in the same table but is not a store, so it is kept out of the counts
    // and the sorting.
    const rows = top.locator('tbody tr:not(.summary)');
    // The comma becomes a point because parseFloat would stop at it and turn '87,5%' into 87; the
    // percent sign at the end is ignored.
    const qualities = async () =>
      (await rows.locator('td:nth-of-type(3)').allInnerTexts()).map((text) =>
        parseFloat(text.replace(',', '.')),
      );
    await expect(rows).toHaveCount(20);
    await expect(top.locator('tr.summary')).toContainText(written(quality.value));
    await app.checkAccess();
    await top.getByRole('button', { name: '% Qualidade' }).click();
    await top.getByRole('button', { name: 'Ver mais' }).click();
    await expect(rows).toHaveCount(40);
    await expect(top.getByText(`Mostrando 40 de ${server.world.networks[0].stores.length}`)).toBeVisible();
    const sorted = await qualities();
    // toSorted returns a copy, so the order read from the page is compared with its own ascending
    // order, across both loaded pages.
    expect(sorted).toEqual(sorted.toSorted((one, other) => one - other));

    // Three requests of the same tab fail, but one acknowledgement has to be enough: a second
    // notice would still be open at seeNoDialog.
    for (const name of ['getDoneRatio', 'getStoreProgress', 'getNotApplyReasons']) {
      server.next(`POST /indicatorsStores/${name}`, { status: 500 });
    }
    await app.chooseTab('Indicadores');
    await app.notice.acknowledge('Ops');
    await app.seeNoDialog();
    await expect(top.getByRole('button', { name: 'Ranking report' })).toBeVisible();
  });
});
