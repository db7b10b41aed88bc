import { expect, type Locator, type Page } from '@playwright/test';
import { pressAndWait } from './press.ts';

/** Notices, questions and the cards of `AlertService` as a test drives them, on either platform. */
export class Notices {
  /** The one on top. */
  readonly shown: Locator;
  private readonly page: Page;

  constructor(page: Page) {
    this.page = page;
    this.shown = page
      .locator('body:not([data-changing]) ion-modal:is(.notice, [data-form="card"]):not(.overlay-hidden)')
      .last();
  }

  /** Waits for a notice with this text, and closes it by its last button. */
  async acknowledge(text: string | RegExp): Promise<void> {
    await expect(this.shown).toContainText(text);
    await pressAndWait(this.shown.getByRole('button').last());
  }

  /** Presses a button of a question and waits until that is gone. */
  async answer(button: string | RegExp): Promise<void> {
    await pressAndWait(this.shown.getByRole('button', { name: button }));
  }

  /** Keeps the loading notice unseen, as it is for its first moment, however slow the machine is. */
  async keepLoadingUnseen(): Promise<void> {
    await this.page
      .locator('ion-loading')
      .evaluate((notice) => notice.style.setProperty('--waited', '-100s'));
  }

  /** Closes the loading notice, as a long wait lets the user do. The test has installed the page's clock. */
  async closeLoading(): Promise<void> {
    const loading = this.page.locator('ion-loading');
    await expect(loading).toBeVisible();
    await this.page.clock.fastForward(60_000);
    await this.page.keyboard.press('Escape');
    await expect(loading).toHaveCount(0);
  }

  /** Answers the question of a deletion that wants a word typed. */
  async confirmByTyping(word: string): Promise<void> {
    await this.shown.getByRole('textbox').fill(word);
    await pressAndWait(this.shown.getByRole('button').last());
  }
}
