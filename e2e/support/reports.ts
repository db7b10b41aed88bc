import type { App } from './test.ts';

/** Signs the administrator in and chooses a report of the manuals in the home's menu. */
export async function openReport(app: App, name: string, isMobile = false): Promise<void> {
  await app.open('admin');
  await app.see('HomePage');
  if (isMobile) {
    await app.top.locator('pm-mobile-menu').getByRole('button', { name: 'Relatórios' }).click();
    await app.sheet.choose(name);
  } else {
    const menu = app.page.getByRole('navigation', { name: 'Menu principal' });
    await menu.getByRole('button', { name: 'Manuais', exact: true }).click();
    await menu.getByRole('button', { name }).click();
  }
}
