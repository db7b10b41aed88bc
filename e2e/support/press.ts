import type { Locator } from '@playwright/test';

/** The second press comes before the page can have answered the first. */
export async function pressTwice(button: Locator): Promise<void> {
  await button.evaluate((element: HTMLElement) => {
    element.click();
    element.click();
  });
}

/** Presses a button and waits for this very element to go: its like may take its place at once. */
export async function pressAndWait(button: Locator): Promise<void> {
  const pressed = await button.elementHandle();
  await pressed.click();
  await pressed.waitForElementState('hidden');
}
