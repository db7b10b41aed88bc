import type { Locator } from '@playwright/test';
import type { EndpointName } from '../../server/router.ts';
import { type App, expect, onDesktopAndPhone, PHONE, test } from '../support/test.ts';

const figure = (app: App, title: string): Locator =>
  app.top.locator('pm-graph-card', { has: app.page.getByRole('heading', { name: title, exact: true }) });
const tags = (app: App): Locator => app.top.locator('pm-dash-tags-filters').getByRole('button');

test.describe('on a phone', () => {
  test.use(PHONE);

  test('a store opens its report from its home, changes the period, and opens a task', async ({
    app,
    server,
  }) => {
    const asked = (endpoint: EndpointName) => server.received.filter((one) => one.endpoint === endpoint);
    await app.open('loja');
    await app.top.locator('pm-mobile-menu').getByRole('button', { name: 'Relatórios' }).click();
    await app.sheet.choose('Relatório da loja');
    await app.see('DashboardPage');
    const done = figure(app, 'Feitos');
    await expect(done).toContainText(/[1-9]\d*\/[1-9]/);
    const week = await done.innerText();

    await tags(app).last().click();
    await app.dialog.getByRole('button', { name: 'Ano' }).click();
    await expect(done).not.toHaveText(week, { useInnerText: true });
    expect(asked('GET /dash/store')).toHaveLength(0);

    await app.chooseTab('Tarefas');
    const finished = app.top.getByRole('button', { name: /^Tarefas finalizadas \(2\/\d+\)$/ });
    await expect(finished).toBeVisible();
    await app.checkAccess();
    await finished.click();
    await app.see('DashboardTasksPage');
    await expect(app.top.getByRole('heading', { level: 2 })).toContainText(/finalizadas \(\d+\)/);
    const tasks = app.top.locator('pm-dash-task-card');
    await expect(tasks).toHaveCount(10);
    await app.top.getByRole('button', { name: 'Ver mais' }).click();
    await expect(tasks.nth(10)).toBeVisible();

    await tasks.getByRole('button').first().click();
    await expect(app.page).not.toHaveURL(/DashboardTasksPage$/);
    await app.top.getByRole('button', { name: 'Voltar' }).click();
    await app.see('DashboardTasksPage');
    await expect(tasks).toHaveCount(10);
    await app.top.getByRole('button', { name: 'Voltar' }).click();
    await app.see('DashboardPage');
    await expect(finished).toBeVisible();
  });
});

onDesktopAndPhone(() => {
  test('a report that fails is told once, and shows no figures of another filter', async ({
    app,
    server,
  }) => {
    await app.open('loja');
    await app.goTo('DashboardPage');
    await expect(figure(app, 'Feitos')).toContainText(/[1-9]\d*\/[1-9]/);

    server.next('GET /dash/indicators/manuals', { status: 500 });
    server.next('GET /dash/indicators/announcements', { status: 500 });
    await tags(app).last().click();
    await app.dialog.getByRole('button', { name: 'Mês' }).click();
    await expect(app.dialog).toContainText('Não foi possível carregar o relatório.');
    await app.checkAccess();
    await app.dialog.getByRole('button', { name: 'Fechar' }).click();
    await app.seeNoDialog();
    await expect(app.top.getByRole('alert')).toHaveCount(2);
    await expect(app.top.locator('pm-graph-card')).toHaveCount(0);
    await app.top.getByRole('button', { name: 'Tentar novamente' }).first().click();
    await expect(figure(app, 'Feitos')).toContainText(/[1-9]\d*\/[1-9]/);

    server.next('GET /dash/store', { status: 500 });
    await app.chooseTab('Tarefas');
    await app.dialog.getByRole('button', { name: 'Tentar novamente' }).click();
    await expect(app.top.locator('pm-dash-task-card').first()).toBeVisible();
  });
});
