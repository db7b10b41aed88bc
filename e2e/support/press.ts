import type { Locator } from '@playwright/test';

/** Presses a button and waits for this very element to go: its like may take its place at once. */
export async function pressAndWait(button: Locator): Promise<void> {
  const pressed = await button.elementHandle();
  await pressed.click();
  await pressed.waitForElementState('hidden');
}
