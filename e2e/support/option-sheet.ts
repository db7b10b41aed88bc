import type { Locator, Page } from '@playwright/test';
import { pressAndWait } from './press.ts';

/** The option sheet as a test drives it, on either platform. */
export class OptionSheet {
  /** The sheet that is shown; none while one is on its way. */
  readonly shown: Locator;
  /** In order, the one that cancels last. */
  readonly entries: Locator;

  constructor(page: Page) {
    this.shown = page.locator('body:not([data-changing]) modal-option-sheet').last();
    this.entries = this.shown.getByRole('button');
  }

  /** Presses an entry and waits until its sheet is gone. */
  async choose(entry: string | RegExp): Promise<void> {
    await pressAndWait(this.shown.getByRole('button', { name: entry }));
  }
}
