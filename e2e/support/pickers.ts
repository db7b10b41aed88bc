import type { Locator } from '@playwright/test';
import { pressAndWait } from './press.ts';
import type { App } from './test.ts';

/** A full hour ("09"), in the time dialog that is open. */
export async function chooseHour(app: App, hour: string): Promise<void> {
  const button = (name: string) => app.dialog.getByRole('button', { name, exact: true });
  await button(hour).click();
  await button('00').click();
  await pressAndWait(button('Confirmar'));
}

/** Ticks rows of the selection dialog that is open, and confirms. */
export async function tick(app: App, ...names: string[]): Promise<void> {
  for (const name of names) await app.dialog.getByRole('checkbox', { name, exact: true }).check();
  await pressAndWait(app.dialog.getByRole('button', { name: 'Confirmar' }));
}

/** A row of a filter's list, by the beginning of its text. */
export function filterRow(list: Locator, name: string): Locator {
  return list.getByRole('button', { name: new RegExp(`^\\s*${name}`, 'i') });
}
