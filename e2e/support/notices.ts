import { expect, type Locator, type Page } from '@playwright/test';
import { pressAndWait } from './press.ts';

/** Notices, questions and the cards of `AlertService` as a test drives them, on either platform. */
export class Notices {
  /** The one on top. */
  readonly shown: Locator;

  constructor(page: Page) {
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

  /** Answers the question of a deletion that wants a word typed. */
  async confirmByTyping(word: string): Promise<void> {
    await this.shown.getByRole('textbox').fill(word);
    await pressAndWait(this.shown.getByRole('button').last());
  }
}
