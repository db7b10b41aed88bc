/*
 * Signs in through the visible form, checking the login page's access first; it returns after
 * Enter without waiting for navigation.
 */
import type { App } from './test.ts';

/** Signs in by the form. */
export async function signIn(app: App, login: string): Promise<void> {
  const { page } = app;
  await app.see('LoginPage');
  await page.getByLabel('Seu e-mail').fill(`${login}@pelomar.example`);
  await page.getByLabel('Sua senha').fill('pelomar');
  await page.getByLabel('Sua senha').press('Enter');
}
